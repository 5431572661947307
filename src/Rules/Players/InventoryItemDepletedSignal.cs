using Game.Rewards;
using Game.Rewards.Items;

namespace Game.Players;

/// Fired when the player has used up an item or a currency.
public readonly record struct InventoryItemDepletedSignal(RewardType RewardType, PurchaseableItemTypes ItemType = 0, int ItemId = 0);
