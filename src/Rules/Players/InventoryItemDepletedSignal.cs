using Game.Rewards;
using Game.Rewards.Items;

namespace Game.Players;

/// The player has spent the last of something.
public readonly record struct InventoryItemDepletedSignal(RewardType RewardType, PurchaseableItemTypes ItemType = 0, int ItemId = 0);
