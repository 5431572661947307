namespace Game.Ads;

/// Receives events of all ad placements, always within a frame.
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
