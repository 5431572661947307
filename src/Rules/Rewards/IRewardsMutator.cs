namespace Game.Rewards;

/// Makes of what only stands for something the thing itself, just before it is given.
public interface IRewardsMutator
{
    /// Artifacts for which there is no room are sold, unless they may exceed the limit.
    List<PlayerReward> MutateRewards(IEnumerable<PlayerReward> rewards, bool allowArtifactsToExceedLimit);
}
