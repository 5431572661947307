using Game.Completion;
using Game.Rewards;
using Game.Saves;
using Game.Wording;

namespace Game.Passes;

/// Takes prizes of the levels: given, marked and saved in one transaction. What was taken meanwhile is left out, so a double tap pays once.
public sealed class BattlePassRewardsCollectionHandler(IPassManagerProvider passes, ISimpleRewardsHandler gifts, ISaveGameService saves)
{
    /// Returns what flies home from its cell; chests and anvils, which hold several things, show themselves.
    /// Of the endless level one time is taken, on all tracks at once.
    public IReadOnlyList<PlayerReward> HandleSingleRewardCollection(PassType passType, int level, BattlePassTierRewardType track, bool isShown = true)
    {
        var pass = passes.GetManager(passType);
        if (pass.CurrentCycleProgress?.perLevelData.GetValueOrDefault(level) is not { } record
            || !record.CanCollect(track) || record.TryGetValidEligibleReward(track) is not { } reward) return [];
        var taking = new Taking();
        var isFinal = level > BattlePassLevelDefinition.LastOrdinaryNumber;
        foreach (var one in isFinal ? pass.SupportedRewardTypes : [track]) taking.Add(level, record, one, Math.Min(1, record.GetRemainingCollections(one)));
        var flies = !isShown && !isFinal && reward is { IsChanceReward: false, IsAnvilReward: false };
        var given = Give(pass, taking, shouldShow: !flies);
        return flies ? given : [];
    }

    public void CollectAllEligibleRewards(PassType passType) => CollectRewardsOfTiers(passType, passes.GetManager(passType).SubscriptionState.ToRewardTypes());

    /// The endless level is taken on all tracks, whichever are asked for.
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
        using var saved = saves.BeginTransaction();
        pass.MarkRewardsCollected(taking.Marks);
        return gifts.HandleRewards(taking.Rewards, GameConsts.Pass.Analytics.RewardSource(pass.PassType), TabBarBehavior.Hide, shouldShow);
    }

    sealed class Taking
    {
        public List<(BattlePassTierRewardType Track, int Level)> Marks { get; } = [];
        public List<PlayerReward> Rewards { get; } = [];

        /// A track that gives nothing counts, too.
        public void Add(int level, BattlePassLevelProgressData record, BattlePassTierRewardType track, int times)
        {
            if (times == 0) return;
            Marks.AddRange(Enumerable.Repeat((track, level), times));
            if (record.TryGetValidEligibleReward(track) is { } reward) Rewards.AddMultipliedReward(reward, times);
        }
    }
}
