using Game.Rewards;

namespace Game.StaticData.Economy;

public interface IRewardTypeToDiamondsConverter
{
    /// The value of the reward in diamonds. If considerAmount is false, that of a single unit. ifNotFound is the value of a unit if none is defined for this
    /// reward.
    float GetDiamondConversionPriceForReward(PlayerReward reward, int ifNotFound, bool considerAmount);

    /// The maximum amount that can be given at once. 0 if unlimited.
    int GetMaxAmountToRewardForReward(PlayerReward reward);
}
