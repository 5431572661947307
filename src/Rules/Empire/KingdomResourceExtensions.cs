using Game.Empire.Catalogue;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Empire;

/// The resources that the kingdom produces and needs for buildings.
public static class KingdomResourceExtensions
{
    public static PlayerReward Gold(int amount) => new(RewardType.gold, amount);
    public static PlayerReward Wood(int amount) => new(RewardType.item, amount, WOOD_ITEM_ID, PurchaseableItemTypes.ConstructionMaterial);
    public static PlayerReward Iron(int amount) => new(RewardType.item, amount, IRON_ITEM_ID, PurchaseableItemTypes.ConstructionMaterial);

    extension(IPlayer player)
    {
        public int WoodAmount => player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, WOOD_ITEM_ID);
        public int IronAmount => player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, IRON_ITEM_ID);

        /// The resources needed for a building's level or a workshop's job, compared to what the player has.
        public IEnumerable<RequirementsViewData> GoodsFor(EmpireStructureCosts costs)
        {
            if (costs.GoldCost > 0) yield return new(RequirementViewType.Gold, costs.GoldCost, player.gold);
            if (costs.IronCost > 0) yield return new(RequirementViewType.Iron, costs.IronCost, player.IronAmount);
            if (costs.WoodCost > 0) yield return new(RequirementViewType.Wood, costs.WoodCost, player.WoodAmount);
        }

        /// Takes the resources for a building's level or a workshop's job from the player. The caller must have checked that he has enough. `sink` is the
        /// purpose that is reported to analytics.
        public void Pay(EmpireStructureCosts costs, string sink)
        {
            if (costs.GoldCost > 0) player.SpendGold(costs.GoldCost, sink);
            if (costs.IronCost > 0) player.SubtractItemFromInventory(PurchaseableItemTypes.ConstructionMaterial, IRON_ITEM_ID, costs.IronCost);
            if (costs.WoodCost > 0) player.SubtractItemFromInventory(PurchaseableItemTypes.ConstructionMaterial, WOOD_ITEM_ID, costs.WoodCost);
        }
    }
}
