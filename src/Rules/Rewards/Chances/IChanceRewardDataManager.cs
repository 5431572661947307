namespace Game.Rewards.Chances;

/// Finds the definitions of chests and creates chests from rewards.
public interface IChanceRewardDataManager
{
    /// The definition of the chest that a reward gives. Null if the reward isn't a known chest.
    ChanceRewardBaseData? GetChanceRewardBaseData(PlayerReward reward);

    ChanceReward? ConvertToChanceReward(PlayerReward reward);
    ChanceReward? GetForType(ChanceRewardType type, int level);
    IEnumerable<ChanceReward> GetAllForType(ChanceRewardType type);
}
