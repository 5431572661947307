using Game.Rewards.Items;

namespace Game.Rewards.Chances;

public sealed class ChanceRewardDataManager(IReadOnlyList<ChanceRewardBaseData> chests, IRewardDataContainer bundles, IRewardsMutator mutator) : IChanceRewardDataManager
{
    public ChanceRewardBaseData? GetChanceRewardBaseData(PlayerReward reward) =>
        reward.IsChanceReward ? GetForType(ConsumableItemSystem.ItemIdToChanceRewardType(reward.itemId), reward.var1) : null;

    public ChanceRewardBaseData? GetForType(ChanceRewardType type, int level) => chests.FirstOrDefault(chest => chest.type == type && chest.var1Match == level);
    public IEnumerable<ChanceRewardBaseData> GetAllForType(ChanceRewardType type) => chests.Where(chest => chest.type == type);

    public List<PlayerReward> DrawRewards(ChanceRewardBaseData chest, bool allowArtifactsToExceedLimit = false)
    {
        var drawn = chest.rewardBundles.SelectMany(bundle => bundles.GenerateRewards(bundle.amountToDraw, bundle.rewardBundleLabel));
        return GoldSystem.GetMergedRewards(mutator.MutateRewards(drawn, allowArtifactsToExceedLimit));
    }
}
