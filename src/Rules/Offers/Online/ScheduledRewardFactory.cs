using Game.Characters;
using Game.Rewards;
using Game.Rewards.Personalized;
using Game.StaticData.Economy;

namespace Game.Offers.Online;

/// Creates the rewards that the server's offers and events give, by their names in the schedule. The amount is calculated from the desired value.
public sealed class ScheduledRewardFactory(OnlineOfferScheduleConfig config, RewardTypeToDiamondsConversionDataObject values)
{
    /// The rewards of offers can have several variants of different value. When a reward is created for a given value in diamonds, a variant is only used if
    /// that value is at least this share of the value of one piece. Otherwise a less valuable variant is used.
    const float MinPart = .7f;

    public OnlineOfferRewardConfig Find(string name, int level) => config.Goods[name].Last(rewardConfig => rewardConfig.FromLevel <= level);

    /// Creates the reward of an offer. `worth` is its value in diamonds. If its exact item is chosen for the individual player, the choice is remembered
    /// under the name of the group and stays the same.
    public UnadjustedPlayerRewardDTO Make(string name, int worth, int level, string group)
    {
        var kinds = config.Goods[name].Where(kind => kind.FromLevel <= level);
        var rewardConfig = kinds.LastOrDefault(kind => kind.Reward.rewardType == RewardType.hero || WorthOf(kind) * MinPart <= worth) ?? kinds.First();
        var reward = rewardConfig.Reward;
        var amount = reward.rewardType == RewardType.hero ? HeroAmountExtensionMethods.CharacterRankAndLevelToAmount(1, 1)
            : RoundToTwoDigits(worth / WorthOf(rewardConfig));
        return new(reward.rewardType, amount, reward.itemId, reward.var1,
            rewardConfig.Choice == SelectionStrategy.None ? null : new(rewardConfig.Choice, rewardConfig.Filter == null ? null : [rewardConfig.Filter], group));
    }

    /// The value of a single unit of this reward, in diamonds.
    public float WorthOf(OnlineOfferRewardConfig rewardConfig) =>
        rewardConfig.Worth > 0 ? rewardConfig.Worth
            : values.GetDiamondConversionPriceForReward(new(rewardConfig.Reward.rewardType, 1, rewardConfig.Reward.itemId), 1, considerAmount: true);

    /// Rounds to two significant digits, so that the number is easy to read.
    public static int RoundToTwoDigits(float amount)
    {
        var step = 1;
        while (amount / step >= 100) step *= 10;
        return Math.Max(1, (int)MathF.Round(amount / step) * step);
    }
}
