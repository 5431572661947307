using MemoryPack;

namespace Game.Shop;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ShopItemInstanceData
{
    [MemoryPackOrder(0)] public ShopItemConfig? config;
    [MemoryPackOrder(1)] public long limitStartTime; // 0 if no limit period has started
    [MemoryPackOrder(2)] public int limitPurchaseCount;
    [MemoryPackOrder(3)] public long unlockTime;

    /// Returns the item's name. Called each time, since the language can change.
    [MemoryPackIgnore] internal Func<string>? getName;

    [MemoryPackIgnore] public string DisplayName => getName?.Invoke() ?? "";
}
