namespace Game.Rewards;

/// Converts placeholder rewards, such as a random hero of a certain rarity, to actual rewards. Used just before they are given.
public interface IRewardsMutator
{
    /// Converts placeholder rewards to actual ones. Sells artifacts that exceed the limit, unless that is allowed. During a series of battles, also sells
    /// those that the player's filter rejects.
    List<PlayerReward> MutateRewards(IEnumerable<PlayerReward> rewards, bool allowArtifactsToExceedLimit);

    List<PlayerReward> MutateReward(PlayerReward reward, bool allowArtifactsToExceedLimit) => MutateRewards([reward], allowArtifactsToExceedLimit);

    void AddMutatedRewards(IEnumerable<PlayerReward> rewards, List<PlayerReward> output, bool allowArtifactsToExceedLimit) =>
        output.AddRange(MutateRewards(rewards, allowArtifactsToExceedLimit));

    void MutateRewardsInPlace(List<PlayerReward> rewards, bool allowArtifactsToExceedLimit)
    {
        var mutated = MutateRewards(rewards, allowArtifactsToExceedLimit);
        rewards.Clear();
        rewards.AddRange(mutated);
    }
}
