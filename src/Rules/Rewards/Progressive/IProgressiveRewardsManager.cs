namespace Game.Rewards.Progressive;

public interface IProgressiveRewardsManager
{
    ProgressiveRewardDefinition? GetRewardDefinition(int id);
    ProgressiveRewardDefinition? GetAny();

    /// Gives the next `amount` units of the container's content, and saves the progress.
    List<PlayerReward> CollectProgressiveRewards(PlayerReward container, int amount);

    /// Also counts shards that the player got elsewhere, so that containers don't give more shards of a hero than planned.
    void OnShardsGranted(int characterId, int amount);
}
