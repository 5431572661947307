/*
 * Records one offer's gift state, which OfferGiftsPlayerData keeps by the offer's id.
 */
using MemoryPack;

namespace Game.Offers;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class OfferExtraGiftData
{
    [MemoryPackOrder(0)] public long lastGiftTimestamp;
    [MemoryPackOrder(1)] public bool didCollect;
    [MemoryPackOrder(2)] public int giftPositionIndex;
}
