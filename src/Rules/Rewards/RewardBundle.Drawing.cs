namespace Game.Rewards;

public partial class RewardBundle
{
    /// One of the entries, by their weights. Those whose reward a filter names stay out.
    public RewardProbability? Draw(params ReadOnlySpan<Func<PlayerReward, bool>> filters)
    {
        var possible = new List<(RewardProbability entry, int weight)>();
        foreach (var entry in rewardProbabilities ?? [])
            if (entry.playerReward is { } reward && !IsFiltered(reward, filters))
                possible.Add((entry, entry.weight));
        return possible.Count == 0 ? null : possible.RandomElementForWeights().Item;
    }

    public PlayerReward? GenerateReward(params ReadOnlySpan<Func<PlayerReward, bool>> filters) => Draw(filters)?.playerReward!.GetCopy();

    public IEnumerable<PlayerReward> GetMutablePossibleRewards() =>
        (rewardProbabilities ?? []).Where(entry => entry is { weight: > 0, playerReward: not null }).Select(entry => entry.playerReward!.GetCopy());

    static bool IsFiltered(PlayerReward reward, ReadOnlySpan<Func<PlayerReward, bool>> filters)
    {
        foreach (var filter in filters)
            if (filter(reward))
                return true;
        return false;
    }
}
