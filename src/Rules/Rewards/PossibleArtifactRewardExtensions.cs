using Game.Artifacts;
using Game.StaticData.Tables;

namespace Game.Rewards;

/// For previews of rewards: replaces unspecified artifact rewards with all artifacts that are possible.
public static class PossibleArtifactRewardExtensions
{
    extension(List<PlayerReward> rewards)
    {
        public void AdjustArtifactRewardsForDisplay(ArtifactRewardMutationData? mutation)
        {
            if (mutation is { IsEmpty: false } && rewards.RemoveAll(reward => reward.IsArtifactReward) > 0)
                rewards.AddPossibleArtifactRewards(mutation);
        }

        /// Adds the artifacts that `mutation` allows to these possible rewards: one entry for each combination of set, type and continuous range of ranks.
        public void AddPossibleArtifactRewards(ArtifactRewardMutationData mutation)
        {
            var extras = Possible(mutation.possibleExtraSubModifiers).DefaultIfEmpty().ToList();
            var (fewest, most) = (extras.Min(), extras.Max());
            var bands = Possible(mutation.possibleRanks).Order().Index().GroupBy(rank => rank.Item - rank.Index, rank => rank.Item).ToList();
            rewards.AddRange(
                from set in Possible(mutation.possibleSetIds)
                from band in bands
                from type in Possible(mutation.possibleTypes)
                select PlayerReward.PlayerArtifactReward(set, band.Min(), type, fewest, band.Count() > 1 ? band.Max() : null, most > fewest ? most : null));
        }
    }

    static IEnumerable<T> Possible<T>(IEnumerable<Weighted<T>> entries) => entries.Where(entry => entry.Weight > 0).Select(entry => entry.Value!).Distinct();
}
