using Game.StaticData;
using Infrastructure.Localization;
using Infrastructure.Logging;

namespace Game.Rewards;

public sealed class RewardDataContainer : IRewardDataContainer
{
    public RewardBundle? GetRewardBundle(string label)
    {
        var bundle = DataLoader.gamesStaticData.RewardBundles.Bundles.FirstOrDefault(bundle => bundle.label == label);
        if (bundle == null) VududuzLogger.LogReportedErrorOnce($"There are no rewards called {label}", $"RewardBundle.{label}");
        return bundle;
    }

    public List<PlayerReward> GenerateRewards(int amount, string label, params ReadOnlySpan<Func<PlayerReward, bool>> filters)
    {
        var rewards = new List<PlayerReward>();
        for (var bundle = GetRewardBundle(label); amount > 0; amount--)
            if (bundle?.GenerateReward(filters) is { } reward)
                rewards.Add(reward);
        return rewards;
    }

    public List<LabeledRangedRewardsGroup> GetPossibleRangedRewards(IEnumerable<RewardBundleWithDrawAmount> rewardBundles)
    {
        var (possible, sure) = (new List<RewardWithRange>(), new List<RewardWithRange>());
        foreach (var (label, draws) in rewardBundles)
        {
            var rewards = GetRewardBundle(label)?.GetMutablePossibleRewards().ToList() ?? [];
            foreach (var group in rewards.GroupBy(reward => reward))
            {
                var isSure = group.Count() == rewards.Count;
                var (lowest, highest) = (group.Min(reward => reward.amount), group.Max(reward => reward.amount));
                (isSure ? sure : possible).MergeOrAddReward(group.Key, isSure ? lowest * draws : lowest, highest * draws);
            }
        }
        return [Group("", possible), Group("General.Guaranteed".Translate(), sure)];
    }

    static LabeledRangedRewardsGroup Group(string label, List<RewardWithRange> rewards) =>
        new([.. JoinRanks(rewards).OrderBy(entry => entry.reward, RewardsSorter.Default)], ILabeledData.LabelType.FloatingBadge, null, label);

    /// Artifacts of a kind whose ranks follow each other become one, from the lowest rank to the highest.
    static List<RewardWithRange> JoinRanks(List<RewardWithRange> rewards)
    {
        var joined = new List<RewardWithRange>();
        foreach (var entry in rewards.OrderBy(entry => entry.reward.amount))
            if (joined.Find(lower => Leads(lower.reward, entry.reward)) is { reward: var lower }) lower.maxAmount = Math.Max(Highest(lower), Highest(entry.reward));
            else joined.Add(entry);
        return joined;

        static bool Leads(PlayerReward lower, PlayerReward higher) => lower.IsArtifactReward && higher.IsArtifactReward
            && (lower.ArtifactType, lower.ArtifactSetId) == (higher.ArtifactType, higher.ArtifactSetId) && higher.ArtifactRank <= Highest(lower) + 1;

        static int Highest(PlayerReward artifact) => artifact.maxAmount ?? artifact.ArtifactRank;
    }
}
