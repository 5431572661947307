using System.Net;
using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Network;

/// Where a server is. Without encryption the game only talks with its own machine.
/// A fingerprint behind a "#" is that of the server's certificate, which then needs no authority.
public sealed record ServerAddress(Uri Uri)
{
    const int FingerprintLength = 32;

    /// Its folder for saves: a kingdom doesn't move between worlds, but a server known by its fingerprint may get another address.
    public string Folder => Fingerprint ?? $"{Uri.IdnHost}-{Uri.Port}".Replace(':', '_');

    /// Null for the usual check.
    public RemoteCertificateValidationCallback? CertificateValidation =>
        Fingerprint is null ? null : (_, certificate, _, _) => certificate is not null && FingerprintOf(certificate) == Fingerprint;

    string? Fingerprint => Uri.Fragment is ['#', .. var fingerprint] ? fingerprint.ToLowerInvariant() : null;

    /// The first half of the SHA-256: nobody can make another certificate with the same, and it can still be typed.
    public static string FingerprintOf(X509Certificate certificate) =>
        certificate.GetCertHashString(HashAlgorithmName.SHA256)[..FingerprintLength].ToLowerInvariant();

    /// "host", "host:port" or a whole address, each perhaps with a fingerprint; null for what is none.
    public static ServerAddress? Parse(string text)
    {
        text = text.Trim();
        if (!text.Contains("://"))
        {
            var isPlain = Uri.TryCreate($"http://{text}", UriKind.Absolute, out var bare) && bare.Fragment == "" && IsOwnMachine(bare);
            text = (isPlain ? "http://" : "https://") + text;
        }
        if (!Uri.TryCreate(text, UriKind.Absolute, out var uri) || uri is not { UserInfo: "", Query: "" }) return null;
        if (uri.Scheme == Uri.UriSchemeHttp) return uri.Fragment == "" && IsOwnMachine(uri) ? new(uri) : null;
        return uri.Scheme == Uri.UriSchemeHttps && (uri.Fragment == "" || IsFingerprint(uri.Fragment[1..])) ? new(uri) : null;
    }

    /// Only by the names that no other machine can have.
    public static bool IsOwnMachine(Uri uri) => uri.Host == "localhost" || IPAddress.TryParse(uri.IdnHost, out var address) && IPAddress.IsLoopback(address);

    static bool IsFingerprint(string text) => text.Length == FingerprintLength && text.All(char.IsAsciiHexDigit);
}
