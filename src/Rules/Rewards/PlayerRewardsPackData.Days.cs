using Infrastructure.Clocks;
using MemoryPack;

namespace Game.Rewards;

public partial class PlayerRewardsPackData
{
    [MemoryPackIgnore] public bool IsExpired => expiryTimestampMilliseconds != 0 && expiryTimestampMilliseconds < nextUnlock;

    /// Creates the player's own copy of this pack of daily rewards. Its first day can be collected immediately. If `start` is 0, each further day begins a
    /// day after the previous claim. If expiryTimestampSeconds is 0, the pack never expires.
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

    /// The first day of the pack whose reward isn't collected yet, with its number. The number is -1 for rewards that are given immediately. Null and -1 if
    /// everything is collected or the pack has expired.
    public (PlayerRewardsTier? tier, int day) GetNextRewardTier() => TierAt(IsExpired ? null : tiers?.FindIndex(tier => !tier.didCollect));

    public (PlayerRewardsTier? tier, int day) GetLastCollectedTier() => TierAt(tiers?.FindLastIndex(tier => tier.didCollect));

    public int GetTiersCountWithoutInstant() => tiers?.Count(tier => !tier.IsInstantTier) ?? 0;

    public bool CanClaim(ITimeProvider clock) => nextUnlock.IsInPastOrEqual(clock);

    /// Corrects the time of the next reward in a pack with daily rewards, if one was collected while the clock was ahead.
    public void AdjustToClock(ITimeProvider clock)
    {
        var days = Math.Max(1, GetNextRewardTier().day - Math.Max(0, GetLastCollectedTier().day));
        var latest = (start > 0 ? clock.Now : clock.Today).AddDays(days).toRoundedTimestamp();
        if (nextUnlock <= latest) return;
        if (start > 0) start -= nextUnlock - latest;
        nextUnlock = latest;
    }

    (PlayerRewardsTier? tier, int day) TierAt(int? found) =>
        found is >= 0 and int index && tiers![index] is var tier ? (tier, tier.days == 0 ? index + 1 : tier.days) : (null, -1);
}
