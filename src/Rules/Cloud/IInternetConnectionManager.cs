namespace Game.Cloud;

public interface IInternetConnectionManager
{
    event Action? OnInternetConnectionChanged;

    /// The result of the last connection test. True before the first one.
    bool IsConnectedToInternet { get; }

    Task<bool> RefreshConnectionStatusIfNeeded(bool force = false);

    /// Call it when the server hasn't responded in time. The game counts as offline until the server responds again.
    void ReportNoResponse();
}
