namespace Game.Rewards.Progressive;

public interface IProgressiveRewardsManager
{
    ProgressiveRewardDefinition? GetRewardDefinition(int id);
    ProgressiveRewardDefinition? GetAny();

    /// Pays so many units of the container out, and remembers how far it has come.
    List<PlayerReward> CollectProgressiveRewards(PlayerReward container, int amount);

    /// Shards from elsewhere count, too: no container gives more of a hero whom the player gets anyway.
    void OnShardsGranted(int characterId, int amount);
}
