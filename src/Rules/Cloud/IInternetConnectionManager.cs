namespace Game.Cloud;

public interface IInternetConnectionManager
{
    event Action? OnInternetConnectionChanged;

    /// The result of the last test; true before the first one.
    bool IsConnectedToInternet { get; }

    Task<bool> RefreshConnectionStatusIfNeeded(bool force = false);

    /// To be called when the server hasn't answered in time. Until it answers again, the game counts as offline.
    void ReportNoResponse();
}
