namespace Game.Rewards;

/// A filter names the rewards that stay out.
public partial class RewardBundle
{
    IEnumerable<RewardProbability> Entries => (rewardProbabilities ?? []).Where(entry => entry.playerReward != null);

    /// One of the entries, by their weights.
    public RewardProbability? Draw(params ReadOnlySpan<Func<PlayerReward, bool>> filters) => Draw(weightMultiplier: _ => 1, filters);

    /// Some rewards are so many times as likely as their weights say.
    public RewardProbability? Draw(Func<PlayerReward, int> weightMultiplier, params ReadOnlySpan<Func<PlayerReward, bool>> filters)
    {
        var possible = GetFilteredProbabilities(filters)
            .ConvertAll(entry => (entry, entry.weight > 0 ? entry.weight * weightMultiplier(entry.playerReward!) : 0));
        return possible.Count == 0 ? null : possible.RandomElementForWeights().Item;
    }

    public PlayerReward? GenerateReward(params ReadOnlySpan<Func<PlayerReward, bool>> filters) => Draw(filters)?.playerReward!.GetCopy();

    public List<RewardProbability> GetFilteredProbabilities(params ReadOnlySpan<Func<PlayerReward, bool>> filters)
    {
        var passing = Entries.ToList();
        foreach (var filter in filters) passing.RemoveAll(entry => filter(entry.playerReward!));
        return passing;
    }

    /// Copies of those that can be drawn.
    public IEnumerable<PlayerReward> GetMutablePossibleRewards(params ReadOnlySpan<Func<PlayerReward, bool>> filters) =>
        GetFilteredProbabilities(filters).Where(entry => entry.weight > 0).Select(entry => entry.playerReward!.GetCopy());

    /// A copy of the first of each kind, whatever its weight.
    public IEnumerable<PlayerReward> GetUniquePossibleRewards()
        => Entries.Select(entry => entry.playerReward!.GetCopy()).Distinct(PlayerReward.SimilarityComparerInstance);

    public bool HasReward(Func<PlayerReward, bool> predicate) => Entries.Any(entry => predicate(entry.playerReward!));

    /// A new bundle with these after its own, since content is never written.
    public RewardBundle AddRewards(IEnumerable<RewardProbability> more) => new() { label = label, rewardProbabilities = [.. Entries, .. more] };
}
