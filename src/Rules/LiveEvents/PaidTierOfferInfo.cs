/*
 * Holds the number of a paid tier, which PaidTierData.IsValid requires to be at least 1.
 */
using MemoryPack;

namespace Game.LiveEvents;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PaidTierOfferInfo
{
    [MemoryPackOrder(0)] public int tier;
}
