using MemoryPack;

namespace Game.Shop;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ShopItemInstanceData
{
    [MemoryPackOrder(0)] public ShopItemConfig? config;
    [MemoryPackOrder(1)] public long limitStartTime; // 0: no window runs
    [MemoryPackOrder(2)] public int limitPurchaseCount;
    [MemoryPackOrder(3)] public long unlockTime;

    /// Asked anew each time: the language may have changed.
    [MemoryPackIgnore] internal Func<string>? getName;

    [MemoryPackIgnore] public string DisplayName => getName?.Invoke() ?? "";
}
