using Game.Characters;
using Game.Rewards;
using Game.Rewards.Personalized;
using Game.StaticData.Economy;

namespace Game.Offers.Online;

/// The goods that the online world gives out, by the names in its plan. How much of one follows from what it should be worth.
public sealed class OnlineRewardFactory(OnlineOfferConfig plan, RewardTypeToDiamondsConversionDataObject values)
{
    /// Who would get less than so much of one gets a lesser kind.
    const float LeastPart = .7f;

    public PlannedOfferItem Find(string name, int level) => plan.Goods[name].Last(good => good.FromLevel <= level);

    /// What is chosen for the player stays with its group.
    public UnadjustedPlayerRewardDTO Make(string name, int worth, int level, string group)
    {
        var kinds = plan.Goods[name].Where(kind => kind.FromLevel <= level);
        var good = kinds.LastOrDefault(kind => kind.Reward.rewardType == RewardType.hero || WorthOf(kind) * LeastPart <= worth) ?? kinds.First();
        var reward = good.Reward;
        var amount = reward.rewardType == RewardType.hero ? HeroAmountExtensionMethods.CharacterRankAndLevelToAmount(1, 1)
            : RoundToTwoDigits(worth / WorthOf(good));
        return new(reward.rewardType, amount, reward.itemId, reward.var1,
            good.Choice == SelectionStrategy.None ? null : new(good.Choice, good.Filter == null ? null : [good.Filter], group));
    }

    /// Of one, in diamonds.
    public float WorthOf(PlannedOfferItem good) =>
        good.Worth > 0 ? good.Worth : values.GetDiamondConversionPriceForReward(new(good.Reward.rewardType, 1, good.Reward.itemId), 1, considerAmount: true);

    /// To two figures, so that it reads well.
    public static int RoundToTwoDigits(float amount)
    {
        var step = 1;
        while (amount / step >= 100) step *= 10;
        return Math.Max(1, (int)MathF.Round(amount / step) * step);
    }
}
