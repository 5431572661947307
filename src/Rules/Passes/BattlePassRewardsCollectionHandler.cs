using Game.Completion;
using Game.Rewards;
using Game.Saves;
using Game.Wording;

namespace Game.Passes;

/// Collects the rewards for levels of the battle pass and the other passes, and saves them in one transaction. Rewards that were already collected are
/// skipped, so that a double click has no effect.
public sealed class BattlePassRewardsCollectionHandler(IPassManagerProvider passes, ISimpleRewardsHandler rewardsHandler, ISaveGameService saves)
{
    /// Collects the reward for a level of a pass. With isShown, the reward is shown on a separate screen, and the returned list is empty. Otherwise the
    /// reward is returned, so that the caller can animate it. Chests, random artifacts and the rewards of the repeating final level always use the separate
    /// screen.
    public IReadOnlyList<PlayerReward> HandleSingleRewardCollection(PassType passType, int level, BattlePassTierRewardType track, bool isShown = true)
    {
        var pass = passes.GetManager(passType);
        if (pass.CurrentCycleProgress?.perLevelData.GetValueOrDefault(level) is not { } record
            || !record.CanCollect(track) || record.TryGetValidEligibleReward(track) is not { } reward) return [];
        var taking = new Taking();
        var isFinal = level > BattlePassLevelDefinition.LastOrdinaryNumber;
        foreach (var one in isFinal ? pass.SupportedRewardTypes : [track]) taking.Add(level, record, one, Math.Min(1, record.GetRemainingCollections(one)));
        var flies = !isShown && !isFinal && reward is { IsChanceReward: false, IsAnvilReward: false };
        var grantedRewards = Give(pass, taking, shouldShow: !flies);
        return flies ? grantedRewards : [];
    }

    public void CollectAllEligibleRewards(PassType passType) => CollectRewardsOfTiers(passType, passes.GetManager(passType).SubscriptionState.ToRewardTypes());

    /// Collects the rewards of all levels that the player has reached on these tracks of a pass, such as the free one. The rewards of the final level, which
    /// can be reached repeatedly, are always collected on all tracks.
    public void CollectRewardsOfTiers(PassType passType, params IReadOnlyList<BattlePassTierRewardType> tracks)
    {
        var (pass, taking) = (passes.GetManager(passType), new Taking());
        foreach (var (level, record) in pass.CurrentCycleProgress?.perLevelData.AsEnumerable() ?? [])
        {
            var isFinal = level > BattlePassLevelDefinition.LastOrdinaryNumber;
            foreach (var track in isFinal ? pass.SupportedRewardTypes : tracks)
                if (isFinal || record.TryGetValidEligibleReward(track) != null) taking.Add(level, record, track, record.GetRemainingCollections(track));
        }
        if (taking.Rewards.Count > 0) Give(pass, taking, shouldShow: true);
    }

    IReadOnlyList<PlayerReward> Give(IBattlePassManager pass, Taking taking, bool shouldShow)
    {
        using var transaction = saves.BeginTransaction();
        pass.MarkRewardsCollected(taking.Marks);
        return rewardsHandler.HandleRewards(taking.Rewards, GameConsts.Pass.Analytics.RewardSource(pass.PassType), TabBarBehavior.Hide, shouldShow);
    }

    sealed class Taking
    {
        public List<(BattlePassTierRewardType Track, int Level)> Marks { get; } = [];
        public List<PlayerReward> Rewards { get; } = [];

        /// Adds a pass level's reward on one track, such as the free one, to those that are being collected. `times` is the number of times it is given,
        /// since the final level can be repeated. The level is marked as collected even if the track has no reward for it.
        public void Add(int level, BattlePassLevelProgressData record, BattlePassTierRewardType track, int times)
        {
            if (times == 0) return;
            Marks.AddRange(Enumerable.Repeat((track, level), times));
            if (record.TryGetValidEligibleReward(track) is { } reward) Rewards.AddMultipliedReward(reward, times);
        }
    }
}
