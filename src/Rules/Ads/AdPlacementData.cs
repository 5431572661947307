using Game.Wording;
using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Ads;

/// What a save keeps of a placement: how often and when its advertisements have been rewarded.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class AdPlacementData
{
    [MemoryPackOrder(0)] public string? name;
    [MemoryPackOrder(1)] public int watchedCount;
    [MemoryPackOrder(2)] public long lastWatched;

    [MemoryPackConstructor]
    public AdPlacementData() { }

    /// An advertisement can be watched at once.
    public AdPlacementData(string placement, ITimeProvider clock) => (name, lastWatched) = (placement, clock.Now.AddDays(-3).toRoundedTimestamp());

    /// Whether the day's limit and the wait since the last advertisement allow another one.
    public bool DidEnoughTimePass(ITimeProvider clock)
    {
        var now = clock.Now;
        if (lastWatched.localTimeFromTimestamp() > now) lastWatched = now.toRoundedTimestamp();       // the clock was set back: nobody waits longer than the rule says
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
