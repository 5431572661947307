using Game.Wording;
using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Ads;

/// The saved state of one of the places in the game where advertisements are offered: how many were rewarded today, and when the last one was.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class AdPlacementData
{
    [MemoryPackOrder(0)] public string? name;
    [MemoryPackOrder(1)] public int watchedCount;
    [MemoryPackOrder(2)] public long lastWatched;

    [MemoryPackConstructor]
    public AdPlacementData() { }

    /// Creates the saved state of a place in the game where advertisements are offered. The player can watch one there immediately.
    public AdPlacementData(string placement, ITimeProvider clock) => (name, lastWatched) = (placement, clock.Now.AddDays(-3).toRoundedTimestamp());

    /// True if the daily limit and the pause since the last advertisement allow another one.
    public bool DidEnoughTimePass(ITimeProvider clock)
    {
        var now = clock.Now;
        // the clock was set back: don't wait longer than the normal pause
        if (lastWatched.localTimeFromTimestamp() > now) lastWatched = now.toRoundedTimestamp();
        var last = lastWatched.localTimeFromTimestamp();
        if (last.Date != now.Date) watchedCount = 0;
        return watchedCount < GameConsts.RewardedAd.REWARDED_MAX_IMPRESSIONS_PER_DAY(name ?? "")
            && (now - last).TotalSeconds > GameConsts.RewardedAd.REWARDED_MIN_SECONDS_BETWEEN(name ?? "");
    }

    public void UpdateWatchedAdCounters(ITimeProvider clock)
    {
        lastWatched = clock.Now.toRoundedTimestamp();
        watchedCount++;
    }
}
