using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Rewards;

public partial class PlayerRewardsPackData
{
    [MemoryPackIgnore] public bool IsExpired => expiryTimestampMilliseconds != 0 && expiryTimestampMilliseconds < nextUnlock;

    /// The player's own copy of a pack, whose first day can be claimed at once.
    public PlayerRewardsPackData CreatePack(ITimeProvider clock, long start = 0, long expiryTimestampSeconds = 0) => new()
    {
        id = id,
        serialId = serialId,
        shouldKeep = shouldKeep,
        start = start,
        nextUnlock = clock.Now.toRoundedTimestamp(),
        expiryTimestampMilliseconds = expiryTimestampSeconds * 1000,
        tiers = tiers?.ConvertAll(tier => new PlayerRewardsTier { days = tier.days, rewards = tier.rewards?.ConvertAll(reward => reward.GetCopy()) }),
    };

    /// The first day that isn't claimed yet, and its number; an instant one is number -1.
    public (PlayerRewardsTier? tier, int day) GetNextRewardTier() => TierAt(IsExpired ? null : tiers?.FindIndex(tier => !tier.didCollect));

    public (PlayerRewardsTier? tier, int day) GetLastCollectedTier() => TierAt(tiers?.FindLastIndex(tier => tier.didCollect));

    public int GetTiersCountWithoutInstant() => tiers?.Count(tier => !tier.IsInstantTier) ?? 0;

    public bool CanClaim(ITimeProvider clock) => nextUnlock.IsInPastOrEqual(clock);

    /// Whoever has claimed a day while the clock stood ahead waits no longer than others.
    public void AdjustToClock(ITimeProvider clock)
    {
        var days = Math.Max(1, GetNextRewardTier().day - Math.Max(0, GetLastCollectedTier().day));
        var latest = (start > 0 ? clock.Now : clock.Today).AddDays(days).toRoundedTimestamp();
        if (nextUnlock <= latest) return;
        if (start > 0) start -= nextUnlock - latest;
        nextUnlock = latest;
    }

    (PlayerRewardsTier? tier, int day) TierAt(int? found) =>
        found is >= 0 and int place && tiers![place] is var tier ? (tier, tier.days == 0 ? place + 1 : tier.days) : (null, -1);
}
