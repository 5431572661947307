using Game.Rewards;

namespace Game.StaticData.Economy;

public interface IRewardTypeToDiamondsConverter
{
    /// The price of a reward, or of one unit of it.
    float GetDiamondConversionPriceForReward(PlayerReward reward, int ifNotFound, bool considerAmount);

    /// The most that can be given at once; 0 for any amount.
    int GetMaxAmountToRewardForReward(PlayerReward reward);
}
