namespace Game.Ads;

/// Receives the events of all ad placements. Always called on the game's main thread.
public interface IAdPlacementListener
{
    void ReportAdFinished(string placement, AdShowOutcome outcome);
    void ReportAdPaid(AdPaidEventArgs paid);
    void HandleAdOpened(string placement);
    void HandleAdImpressionRecorded(string placement);
    void HandleAdClosed(string placement, int watchedSeconds, int secondsSinceOpen);
    void HandleLoadStarted(string placement);
    void HandleLoaded(string placement);
    void HandleLoadFailed(string placement, string reason, bool willRetry);
    void FireAdReadyChanged(string placement);
}
