namespace Game.Rewards;

public partial class RewardBundle
{
    /// A copy of one of the rewards, by their weights. Those that a filter names stay out.
    public PlayerReward? GenerateReward(params ReadOnlySpan<Func<PlayerReward, bool>> filters)
    {
        var possible = new List<(PlayerReward reward, int weight)>();
        foreach (var entry in rewardProbabilities ?? [])
            if (entry.playerReward is { } reward && !IsFiltered(reward, filters))
                possible.Add((reward, entry.weight));
        return possible.Count == 0 ? null : possible.RandomElementForWeights().Item.GetCopy();
    }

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
