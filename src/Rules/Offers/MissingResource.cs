using Game.GetMore;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Wording;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Offers;

/// A resource of which the player has too little. ItemId is the item or the type of energy, and ItemType is only used for items.
public readonly record struct MissingResource(RewardType RewardType, int ItemId = 0, PurchaseableItemTypes? ItemType = null)
{
    public static MissingResource Gold => new(RewardType.gold);
    public static MissingResource Diamonds => new(RewardType.diamond);
    public static MissingResource Energy => new(RewardType.energy, GameConsts.Energy.EnergyItemId(EnergyType.PVE));

    public static MissingResource? FromGetMoreType(GetMoreType type) => type == GetMoreType.Gold ? Gold : null;
    public static MissingResource? FromEnergyType(EnergyType type) => type == EnergyType.PVE ? Energy : null;

    public static MissingResource From(InventoryItemDepletedSignal signal) =>
        new(signal.RewardType, signal.ItemId, signal.RewardType == RewardType.item ? signal.ItemType : null);

    public bool IsIn(PlayerReward reward) => reward.rewardType == RewardType && reward.itemId == ItemId && (ItemType == null || reward.itemType == ItemType);
}
