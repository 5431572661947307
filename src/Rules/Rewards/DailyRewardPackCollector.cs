using Game.Analytics;
using Game.Completion;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;

namespace Game.Rewards;

/// Collects the rewards of packs that give them day by day.
public sealed class DailyRewardPackCollector(ILocalPlayerProvider players, ISaveGameService saves,
    ITimeProvider clock, ISimpleRewardsHandler rewardsHandler, IAnalyticsManager analytics)
{
    /// The day of the pack whose rewards the player can collect now. Null if there is none, or if he doesn't own the pack.
    public int? GetCollectableDay(PlayerRewardsPackData pack) =>
        players.LocalPlayer?.data.rewardPacks.Contains(pack) == true && pack.CanClaim(clock)
            && pack.GetNextRewardTier() is { tier: not null, day: var day } ? day : null;

    /// All days of a pack with daily rewards in order, without the rewards that are given immediately with the purchase.
    public IReadOnlyList<(PlayerRewardsTier Tier, RewardTierState State)> GetDays(PlayerRewardsPackData pack)
    {
        var current = GetCollectableDay(pack) is null ? null : pack.GetNextRewardTier().tier;
        return [.. (pack.tiers ?? []).Where(tier => !tier.IsInstantTier)
            .Select(tier => (tier, tier.didCollect ? RewardTierState.Collected : tier == current ? RewardTierState.Current : RewardTierState.Locked))];
    }

    /// Collects the pack's rewards for the current day. False if there is nothing to collect now. Without a name for analytics, the pack's id is used.
    public bool TryCollect(PlayerRewardsPackData pack, string? analyticsName = null)
    {
        if (GetCollectableDay(pack) is not { } day) return false;
        IReadOnlyList<PlayerReward> grantedRewards;
        using (saves.BeginTransaction())
        {
            grantedRewards = rewardsHandler.HandleRewards(pack.GetNextRewardTier().tier!.rewards ?? [], "DailyDiamondsPack", shouldShowCompletionScreen: false);
            players.LocalPlayer!.CollectRewardPack(pack);
        }
        rewardsHandler.ShowRewardsCompletionScreen(grantedRewards);
        analytics.ReportDailyRewardCollect(analyticsName ?? pack.id, day);
        return true;
    }
}
