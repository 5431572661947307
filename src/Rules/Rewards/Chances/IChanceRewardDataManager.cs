namespace Game.Rewards.Chances;

/// Chests that open into rewards by chance.
public interface IChanceRewardDataManager
{
    /// Null for a reward that is no such chest.
    ChanceRewardBaseData? GetChanceRewardBaseData(PlayerReward reward);

    ChanceReward? ConvertToChanceReward(PlayerReward reward);
    ChanceReward? GetForType(ChanceRewardType type, int level);
    IEnumerable<ChanceReward> GetAllForType(ChanceRewardType type);
}
