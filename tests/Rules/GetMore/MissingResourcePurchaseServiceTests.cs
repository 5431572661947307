/*
 * Asks for an offer of diamonds in place of missing wood and checks that a part of a diamond is
 * charged as a whole one.
 */
using Game.GetMore;
using Game.Rewards;
using Game.Rewards.Items;
using Game.StaticData.Economy;
using Xunit;

namespace Tests.GetMore;

public sealed class MissingResourcePurchaseServiceTests
{
    /// 250 wood cost a diamond.
    [Theory]
    [InlineData(1, 1)]
    [InlineData(5000, 20)]
    [InlineData(5001, 21)]
    public void Missing_wood_costs_only_begun_diamonds(int missing, int diamonds)
    {
        var wood = new PlayerReward(RewardType.item, 1, ConsumableItemSystem.WOOD_ITEM_ID, PurchaseableItemTypes.ConstructionMaterial);
        // At .004 a piece, 5,000 wood cost 20 diamonds and 5,001 cost 20.004, thus 21.
        var substitution = new MissingResourcePurchaseService(null!, null!, new RewardTypeToDiamondsConversionDataObject { RewardsToDiamondConversions = [new(wood, diamondValue: .004f)] });

        Assert.Equal(diamonds, substitution.FindOffer(new(GetMoreType.Wood, "", "", []) { AsReward = wood, AmountNeeded = missing })?.Diamonds);
    }
}
