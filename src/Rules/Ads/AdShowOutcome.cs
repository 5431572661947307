namespace Game.Ads;

/// The outcome of an advertisement. isDefensiveReward means that the player gets the reward although the ads service didn't confirm it. Seconds are -1 if
/// nothing was shown.
public readonly record struct AdShowOutcome(AdsResult result, bool isDefensiveReward,
    bool impressionRecorded, int watchedSeconds, int secondsSinceOpen, string? error)
{
    public static AdShowOutcome Rewarded(bool isDefensiveReward, bool impressionRecorded, int watchedSeconds, int secondsSinceOpen) =>
        new(AdsResult.RewardPlayer, isDefensiveReward, impressionRecorded, watchedSeconds, secondsSinceOpen, null);

    public static AdShowOutcome NoReward(bool impressionRecorded, int watchedSeconds, int secondsSinceOpen) =>
        new(AdsResult.VideoStopped, false, impressionRecorded, watchedSeconds, secondsSinceOpen, null);

    public static AdShowOutcome ShowFailed(string? error) => new(AdsResult.FailedToShow, false, false, -1, -1, error);

    /// Describes the advertisement's outcome for the log.
    public string Describe(string placement) => result switch
    {
        AdsResult.RewardPlayer =>
            $"REWARDED {placement} {Watched(watchedSeconds)} {SinceOpen(secondsSinceOpen)} src={(isDefensiveReward ? "defensive" : "callback")}",
        AdsResult.VideoStopped =>
            $"NOREWARD {placement} {Watched(watchedSeconds)} {SinceOpen(secondsSinceOpen)} impression={(impressionRecorded ? "yes" : "no")}",
        _ => $"SHOWFAIL {placement} {error ?? "unknown"}",
    };

    public static string Watched(int seconds) => seconds < 0 ? "watched=never-shown" : $"watched={seconds}s";
    public static string SinceOpen(int seconds) => seconds < 0 ? "sinceOpen=none" : $"sinceOpen={seconds}s";
}
