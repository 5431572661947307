namespace Game.Cloud;

public interface IInternetConnectionManager
{
    event Action? OnInternetConnectionChanged;

    /// As last seen; true before the first test.
    bool IsConnectedToInternet { get; }

    Task<bool> RefreshConnectionStatusIfNeeded(bool force = false);

    /// A question had no answer in all its time: until the server answers again, everybody goes on without it.
    void ReportSilence();
}
