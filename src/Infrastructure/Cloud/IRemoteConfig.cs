namespace Infrastructure.Cloud;

public interface IRemoteConfig
{
    /// The values that the server sets, as text. Those of an earlier fetch will do while they are younger than the expiration.
    Task<IReadOnlyDictionary<string, string>> Fetch(TimeSpan cacheExpiration);
}
