using Game.Rewards;
using static Game.Wording.GameConsts.RewardedAd.Recovery;

namespace Game.Ads.Recovery;

/// A show that a sudden end has interrupted, as its record tells. All moments are seconds since 1970, 0 for none.
public readonly record struct PendingAdReward(
    string placement, long startedAtUnixSeconds, long earnedAtUnixSeconds, long lastAliveAtUnixSeconds, int aliveCount, PlayerReward[] rewards)
{
    public bool WasEarned => earnedAtUnixSeconds > 0;
    public long ResolvedAtUnixSeconds => WasEarned ? earnedAtUnixSeconds : lastAliveAtUnixSeconds;

    /// Counted by the signs of life, so a clock that was set ahead adds nothing.
    public int WatchedSeconds => lastAliveAtUnixSeconds <= startedAtUnixSeconds ? 0
        : (int)Math.Min(Math.Min(lastAliveAtUnixSeconds - startedAtUnixSeconds, int.MaxValue), (long)aliveCount * HEARTBEAT_SECONDS);

    /// -1 if it never came to an end.
    public int AgeSeconds(long now) => ResolvedAtUnixSeconds > 0 ? (int)Math.Clamp(now - ResolvedAtUnixSeconds, int.MinValue, int.MaxValue) : -1;

    public bool IsFresh(long now) => ResolvedAtUnixSeconds > 0 && now - ResolvedAtUnixSeconds is >= 0 and <= WINDOW_SECONDS;
}
