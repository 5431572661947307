using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Infrastructure.Formatting;

namespace Game.Heroes.Lists;

/// Base class for items that the player selects for an upgrade. They are only removed from the inventory when the upgrade is made.
public abstract class AltarItemCellViewModel(IPlayer player, PurchaseableItemTypes itemType, int itemId, int itemsUsed)
{
    readonly PlayerConsumableItem inventoryRef = player.GetInventoryReference(itemId, itemType);

    public event Action? OnRefreshRequired;

    public abstract AllHeroesCellType CellType { get; }
    public int ItemsUsed { get; private set; } = itemsUsed;
    public int ItemsAvailable => inventoryRef.itemAmount;
    public int ItemId => itemId;

    /// True for mega tomes and mega souls. On an altar, they can't be combined with other items.
    public bool IsMega => itemType is PurchaseableItemTypes.MegaXpTome or PurchaseableItemTypes.MegaHeroSoul;

    public PlayerReward RewardForTooltip => field ??= new(RewardType.item, 1, itemId, itemType);
    public string AmountText => $"{ItemsUsed.ToGameString()}/{inventoryRef.itemAmount.ToGameString()}";
    public bool IsPlusButtonInteractable => ItemsUsed < inventoryRef.itemAmount && IsMoreWanted;
    public bool IsMinusButtonInteractable => ItemsUsed > 0;

    /// The number of stars of items that have a rank.
    public virtual int Stars => 0;

    protected abstract bool IsMoreWanted { get; }

    public void UseItem()
    {
        if (ItemsUsed < inventoryRef.itemAmount) Count(+1);
    }

    public void UnUseItem()
    {
        if (ItemsUsed > 0) Count(-1);
    }

    /// Selects this number of items for an upgrade at an altar, but at most as many as the player has.
    public void SetItemsUsed(int amount)
    {
        if (amount >= 0) Count(Math.Min(amount, ItemsAvailable) - ItemsUsed);
    }

    public void Refresh() => OnRefreshRequired?.Invoke();

    /// Deselects the items of this type that the player has selected for an upgrade at an altar. Doesn't notify the altar, since the altar itself calls this
    /// method.
    public void Reset()
    {
        ItemsUsed = 0;
        Refresh();
    }

    public void ReduceItemsFromInventory()
    {
        if (ItemsUsed > 0) player.SubtractItemFromInventory(itemType, itemId, ItemsUsed);
    }

    protected abstract void NotifyAltar();

    void Count(int change)
    {
        ItemsUsed += change;
        NotifyAltar();
        Refresh();
    }
}
