using System.Security.Cryptography;
using System.Text.Json.Serialization;

namespace Backend.Users;

/// A salted hash of a password. It is slow on purpose, so create it on a worker thread.
public sealed record PasswordHash([property: JsonPropertyName("salt")] string Salt, [property: JsonPropertyName("hash")] string Hash)
{
    const int Rounds = 210_000, Bytes = 32;

    public static PasswordHash Of(string password, string? salt = null)
    {
        var saltBytes = salt == null ? RandomNumberGenerator.GetBytes(16) : Convert.FromHexString(salt);
        return new(Convert.ToHexString(saltBytes),
            Convert.ToHexString(Rfc2898DeriveBytes.Pbkdf2(password, saltBytes, Rounds, HashAlgorithmName.SHA512, Bytes)));
    }

    public bool IsSameAs(PasswordHash other) => CryptographicOperations.FixedTimeEquals(Convert.FromHexString(Hash), Convert.FromHexString(other.Hash));
}
