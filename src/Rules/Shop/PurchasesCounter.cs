using MemoryPack;

namespace Game.Shop;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PurchasesCounter
{
    [MemoryPackOrder(0)] public int free;
    [MemoryPackOrder(1)] public int fiat;
    [MemoryPackOrder(2)] public int inapp;
}
