namespace Game.Ads.Log;

/// What the advertisements on this device have lately done, and which one is on the screen right now.
public interface IRecentAdsLogger
{
    void LogActivity(string msg);

    /// With a line of sums above it; empty when there is nothing to tell.
    string GetLog();

    void BeginAdAttempt(string placement, ServedAd servedAd);
    void NoteAdAttemptStage(string stage);
    void EndAdAttempt();

    /// One that an earlier run has left on the screen, told once.
    bool TryTakeUnfinishedAdAttempt(out UnfinishedAdAttempt attempt);
}

public readonly record struct UnfinishedAdAttempt(string placement, string lastStage, int ageSeconds, ServedAd servedAd);
