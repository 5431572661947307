namespace Infrastructure.Cloud;

public interface IRemoteConfig
{
    /// Fetches the values that the server sets, as text. Uses cached ones if they are younger than the expiration.
    Task<IReadOnlyDictionary<string, string>> Fetch(TimeSpan cacheExpiration);
}
