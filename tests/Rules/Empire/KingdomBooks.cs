using Game.Empire;
using Game.Empire.Production;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Xunit;

namespace Tests.Empire;

static class KingdomBooks
{
    public static ResourcesTriplet Of(PlayerReward goods) => ResourcesTriplet.Of(
        goods.rewardType == RewardType.gold ? EmpireStructureType.GoldMine
        : goods.itemId == ConsumableItemSystem.WOOD_ITEM_ID ? EmpireStructureType.WoodMill
        : EmpireStructureType.IronFoundry, goods.amount);

    /// The player's goods plus the costs of everything that was built, without the mines' production. No action may change this sum, leave a debt, or assign a
    /// builder twice.
    public static ResourcesTriplet Wealth(IPlayer player, IEmpireManager empire, ResourcesTriplet mined)
    {
        Assert.Distinct(empire.Structures.Select(one => one.ConstructionAssignedBuilderSlot).OfType<int>());
        Assert.True(player.gold >= 0 && player.WoodAmount >= 0 && player.IronAmount >= 0);
        return empire.Structures.SelectMany(one => one.Instance.LevelDefinitions.Take(one.Level + (one.ConstructionAssignedBuilderSlot == null ? 0 : 1))).Aggregate(
            new ResourcesTriplet(player.WoodAmount - mined.wood, player.IronAmount - mined.iron, (int)player.gold - mined.gold),
            (sum, level) => sum + new ResourcesTriplet(level.Costs.WoodCost, level.Costs.IronCost, level.Costs.GoldCost));
    }
}
