using Game.Rewards;

namespace Game.StaticData.Economy;

public interface IRewardTypeToDiamondsConverter
{
    /// The most that can be given at once; 0 for any amount.
    int GetMaxAmountToRewardForReward(PlayerReward reward) => 0;
}
