namespace Game.Ads.Log;

/// Logs recent advertisements on this device, and which one is being shown now.
public interface IRecentAdsLogger
{
    void LogActivity(string msg);

    /// The log of recent advertisements, with a summary line above it. Empty if there are no entries.
    string GetLog();

    void BeginAdAttempt(string placement, ServedAd servedAd);
    void NoteAdAttemptStage(string stage);
    void EndAdAttempt();

    /// Returns an advertisement that was still open when the last run ended. False if there was none, or if it was already returned.
    bool TryTakeUnfinishedAdAttempt(out UnfinishedAdAttempt attempt);
}

public readonly record struct UnfinishedAdAttempt(string placement, string lastStage, int ageSeconds, ServedAd servedAd);
