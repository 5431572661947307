/*
 * Keeps an entry for each sign-in token under its user, keyed by the token's hash with the issue
 * time as value, so a token is valid only while its entry exists.
 */
using System.Security.Cryptography;
using System.Text;
using Backend.Store;
using Infrastructure.Clocks;

namespace Backend.Users;

/// Stores the tokens with which clients sign in again, as hashes only.
sealed class SessionTokenStore(BackendStore store, ITimeProvider clock)
{
    const string Node = "tokens";
    const int MaxPerUser = 20;

    public string Issue(string userId)
    {
        var token = RandomNumberGenerator.GetHexString(64, lowercase: true);
        store.Write(PathOf(userId, token), clock.Now.toTimestamp());
        // Sorted newest first, so a 21st token ends the one issued earliest; checking a token
        // doesn't renew its time.
        foreach (var old in store.Children($"{Node}/{userId}").OrderByDescending(entry => (long)entry.Parse()).Skip(MaxPerUser))
            store.Delete($"{Node}/{userId}/{old.Key}");
        return token;
    }

    /// <summary>
    /// The id is checked first because it goes into the path as it is.
    /// </summary>
    public bool IsValid(string userId, string token) => Accounts.CanBeId(userId) && store.ReadText(PathOf(userId, token)) != null;

    public void End(string userId, string token)
    {
        if (IsValid(userId, token)) store.Delete(PathOf(userId, token));
    }

    public void EndAll(string userId)
    {
        foreach (var token in store.Children($"{Node}/{userId}")) store.Delete($"{Node}/{userId}/{token.Key}");
    }

    /// <summary>
    /// Whatever the client sends as token, the key is 64 hex digits.
    /// </summary>
    static string PathOf(string userId, string token) => $"{Node}/{userId}/{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token)))}";
}
