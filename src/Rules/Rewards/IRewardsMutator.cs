namespace Game.Rewards;

/// Turns rewards that only stand for others, such as any hero of a rarity, into these others, just before they are given.
public interface IRewardsMutator
{
    /// Artifacts for which there is no room are sold, unless they may exceed the limit. A series of battles also sells what its filter doesn't keep.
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
