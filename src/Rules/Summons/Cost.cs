/*
 * Pairs a currency with an amount for summons. MemoryPack matches the fields by their order
 * numbers, so keep these.
 */
using MemoryPack;

namespace Game.Summons;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class Cost
{
    [MemoryPackOrder(0)] public SummonCurrency currency;
    [MemoryPackOrder(1)] public int amount;
}
