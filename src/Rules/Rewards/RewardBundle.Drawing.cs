namespace Game.Rewards;

/// The part that selects random rewards from a bundle. Rewards for which a filter returns true are excluded.
public partial class RewardBundle
{
    IEnumerable<RewardProbability> Entries => (rewardProbabilities ?? []).Where(entry => entry.playerReward != null);

    /// Selects a random reward of the bundle by weight. Null if none is possible.
    public RewardProbability? Draw(params ReadOnlySpan<Func<PlayerReward, bool>> filters) => Draw(weightMultiplier: _ => 1, filters);

    /// Selects a random reward of the bundle by weight. Rewards for which a filter returns true are excluded. Null if none is left. weightMultiplier returns
    /// a factor for the weight of each reward.
    public RewardProbability? Draw(Func<PlayerReward, int> weightMultiplier, params ReadOnlySpan<Func<PlayerReward, bool>> filters)
    {
        var possible = GetFilteredProbabilities(filters)
            .ConvertAll(entry => (entry, entry.weight > 0 ? entry.weight * weightMultiplier(entry.playerReward!) : 0));
        return possible.Count == 0 ? null : possible.RandomElementForWeights().Item;
    }

    public PlayerReward? GenerateReward(params ReadOnlySpan<Func<PlayerReward, bool>> filters) => Draw(filters)?.playerReward!.GetCopy();

    public List<RewardProbability> GetFilteredProbabilities(params ReadOnlySpan<Func<PlayerReward, bool>> filters)
    {
        var matching = Entries.ToList();
        foreach (var filter in filters) matching.RemoveAll(entry => filter(entry.playerReward!));
        return matching;
    }

    /// Copies of all rewards that can result from the bundle. Rewards for which a filter returns true are excluded.
    public IEnumerable<PlayerReward> GetMutablePossibleRewards(params ReadOnlySpan<Func<PlayerReward, bool>> filters) =>
        GetFilteredProbabilities(filters).Where(entry => entry.weight > 0).Select(entry => entry.playerReward!.GetCopy());

    /// Copies of all different rewards of the bundle, including those that are never drawn because their weight is 0.
    public IEnumerable<PlayerReward> GetUniquePossibleRewards()
        => Entries.Select(entry => entry.playerReward!.GetCopy()).Distinct(PlayerReward.SimilarityComparerInstance);

    public bool HasReward(Func<PlayerReward, bool> predicate) => Entries.Any(entry => predicate(entry.playerReward!));

    /// Returns a new bundle with additional rewards, since loaded content must not be modified.
    public RewardBundle AddRewards(IEnumerable<RewardProbability> more) => new() { label = label, rewardProbabilities = [.. Entries, .. more] };
}
