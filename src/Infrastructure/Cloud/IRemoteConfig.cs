namespace Infrastructure.Cloud;

public interface IRemoteConfig
{
    /// Fetches the game settings that are defined on the server, as text by name. Uses cached ones if they are younger than the expiration.
    Task<IReadOnlyDictionary<string, string>> Fetch(TimeSpan cacheExpiration);
}
