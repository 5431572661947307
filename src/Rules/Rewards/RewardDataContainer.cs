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
        new([.. WithRangesOfArtifacts(rewards).OrderBy(entry => entry.reward, RewardsSorter.Default)], ILabeledData.LabelType.FloatingBadge, null, label);

    /// Artifacts of a kind whose ranks follow each other stand together: from the lowest to the highest.
    static IEnumerable<RewardWithRange> WithRangesOfArtifacts(List<RewardWithRange> rewards)
    {
        var others = rewards.Where(entry => !entry.reward.IsArtifactReward);
        var artifacts = rewards.Where(entry => entry.reward.IsArtifactReward).OrderBy(entry => entry.reward.ArtifactRank).GroupBy(entry => (entry.reward.ArtifactType, entry.reward.ArtifactSetId));
        return others.Concat(artifacts.SelectMany(kind => kind.Aggregate(new List<RewardWithRange>(), (ranges, next) =>
        {
            if (ranges is [.., { reward: var last }] && next.reward.ArtifactRank <= Highest(last) + 1) last.maxAmount = Math.Max(Highest(last), Highest(next.reward));
            else ranges.Add(next);
            return ranges;
        })));

        static int Highest(PlayerReward artifact) => artifact.maxAmount ?? artifact.ArtifactRank;
    }
}
