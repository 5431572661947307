namespace Game.Rewards.Progressive;

public interface IProgressiveRewardsManager
{
    ProgressiveRewardDefinition? GetRewardDefinition(int id);
    ProgressiveRewardDefinition? GetAny();

    /// Gives the next `amount` units of the container's content, and saves the progress.
    List<PlayerReward> CollectProgressiveRewards(PlayerReward container, int amount);

    /// Must be called when the player receives shards in any way. They are counted, so that containers don't give more shards of a hero than planned.
    void OnShardsGranted(int characterId, int amount);
}
