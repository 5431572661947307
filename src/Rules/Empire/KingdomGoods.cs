/*
 * Builds the rewards for gold, wood and iron, and reads how much wood and iron a player holds.
 * Gold is a reward type of its own, while wood and iron are inventory items of the type
 * ConstructionMaterial, told apart by their item ids.
 */
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Empire;

/// What the kingdom makes, and is built of.
public static class KingdomGoods
{
    public static PlayerReward Gold(int amount) => new(RewardType.gold, amount);
    public static PlayerReward Wood(int amount) => new(RewardType.item, amount, WOOD_ITEM_ID, PurchaseableItemTypes.ConstructionMaterial);
    public static PlayerReward Iron(int amount) => new(RewardType.item, amount, IRON_ITEM_ID, PurchaseableItemTypes.ConstructionMaterial);

    extension(IPlayer player)
    {
        public int WoodAmount => player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, WOOD_ITEM_ID);
        public int IronAmount => player.itemAmount(PurchaseableItemTypes.ConstructionMaterial, IRON_ITEM_ID);
    }
}
