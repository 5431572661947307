/*
 * Holds an inventory entry as a type, an item id and an amount that MemoryPack can save. The
 * isEndless flag is neither saved nor compared, so it is false after loading until it is set
 * again.
 */
using Game.Rewards.Items;
using MemoryPack;

namespace Game.Players;

/// An item that the player owns, with its amount.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerConsumableItem : IEquatable<PlayerConsumableItem>
{
    [MemoryPackOrder(0)] public PurchaseableItemTypes type;
    [MemoryPackOrder(1)] public int itemID;
    [MemoryPackOrder(2)] public int itemAmount;

    /// True if using the item doesn't reduce its amount.
    [MemoryPackIgnore] public bool isEndless;

    /// <summary>
    /// Tells MemoryPack which of the constructors to use for loading.
    /// </summary>
    [MemoryPackConstructor]
    public PlayerConsumableItem() { }

    public PlayerConsumableItem(PurchaseableItemTypes type, int itemID, int amount, bool isEndless = false)
    {
        this.type = type;
        this.itemID = itemID;
        itemAmount = amount;
        this.isEndless = isEndless;
    }

    /// <summary>
    /// Makes a separate entry, including isEndless, so changing one amount doesn't affect the
    /// other.
    /// </summary>
    public PlayerConsumableItem(PlayerConsumableItem copy) : this(copy.type, copy.itemID, copy.itemAmount, copy.isEndless) { }

    public bool Equals(PlayerConsumableItem? other) =>
        other != null && (type, itemID, itemAmount) == (other.type, other.itemID, other.itemAmount);
}
