namespace Game.Rewards.Chances;

/// Finds the definitions of reward chests, and converts rewards to the chests from which their random contents are drawn.
public interface IChanceRewardDataManager
{
    /// The definition of the chest that a reward gives. Null if the reward isn't a known chest.
    ChanceRewardBaseData? GetChanceRewardBaseData(PlayerReward reward);

    ChanceReward? ConvertToChanceReward(PlayerReward reward);
    ChanceReward? GetForType(ChanceRewardType type, int level);
    IEnumerable<ChanceReward> GetAllForType(ChanceRewardType type);
}
