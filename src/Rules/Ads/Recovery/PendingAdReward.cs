using Game.Rewards;
using static Game.Wording.GameConsts.RewardedAd.Recovery;

namespace Game.Ads.Recovery;

/// An interrupted advertisement, read from its record. Times are Unix seconds, 0 for none.
public readonly record struct PendingAdReward(
    string placement, long startedAtUnixSeconds, long earnedAtUnixSeconds, long lastAliveAtUnixSeconds, int aliveCount, PlayerReward[] rewards)
{
    public bool WasEarned => earnedAtUnixSeconds > 0;
    public long ResolvedAtUnixSeconds => WasEarned ? earnedAtUnixSeconds : lastAliveAtUnixSeconds;

    /// The time for which the player watched the advertisement. Calculated from the lines that the running game writes to a file every few seconds, so that a
    /// changed system clock adds nothing.
    public int WatchedSeconds => lastAliveAtUnixSeconds <= startedAtUnixSeconds ? 0
        : (int)Math.Min(Math.Min(lastAliveAtUnixSeconds - startedAtUnixSeconds, int.MaxValue), (long)aliveCount * HEARTBEAT_SECONDS);

    /// Seconds since the advertisement ended. -1 if it didn't.
    public int AgeSeconds(long now) => ResolvedAtUnixSeconds > 0 ? (int)Math.Clamp(now - ResolvedAtUnixSeconds, int.MinValue, int.MaxValue) : -1;

    public bool IsFresh(long now) => ResolvedAtUnixSeconds > 0 && now - ResolvedAtUnixSeconds is >= 0 and <= WINDOW_SECONDS;
}
