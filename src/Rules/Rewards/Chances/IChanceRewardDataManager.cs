namespace Game.Rewards.Chances;

/// Chests that open into rewards by chance.
public interface IChanceRewardDataManager
{
    /// Null for a reward that is no such chest.
    ChanceRewardBaseData? GetChanceRewardBaseData(PlayerReward reward);
    ChanceRewardBaseData? GetForType(ChanceRewardType type, int level);
    IEnumerable<ChanceRewardBaseData> GetAllForType(ChanceRewardType type);

    List<PlayerReward> DrawRewards(ChanceRewardBaseData chest, bool allowArtifactsToExceedLimit = false);
}
