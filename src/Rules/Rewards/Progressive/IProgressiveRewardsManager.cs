namespace Game.Rewards.Progressive;

public interface IProgressiveRewardsManager
{
    ProgressiveRewardDefinition? GetRewardDefinition(int id);
    ProgressiveRewardDefinition? GetAny();

    /// Returns the next `amount` units of a progressive reward, which hands out its contents bit by bit, and stores how much the player has received.
    List<PlayerReward> CollectProgressiveRewards(PlayerReward container, int amount);

    /// Must be called when the player receives shards in any way. They are counted, so that chests and other rewards with contents don't give more shards of
    /// a hero than planned.
    void OnShardsGranted(int characterId, int amount);
}
