using MemoryPack;

namespace Game.Offers;

/// The player's data about free gifts that are attached to offers.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class OfferGiftsPlayerData
{
    [MemoryPackOrder(0)] public int currentGiftIntervalIndex;
    [MemoryPackOrder(1)] public long giftIntervalDayTimestamp;
    [MemoryPackOrder(2)] public long lastGiftCollectionTime;
    [MemoryPackOrder(3)] public Dictionary<string, OfferExtraGiftData> perOfferGiftData { get => field ??= []; set; }

    /// If giftIntervalDayTimestamp is too far in the future because the system clock was ahead, the time from which on new gifts are available. Otherwise 0.
    [MemoryPackOrder(4)] public long longestWait;

    public OfferExtraGiftData GetOrCreateOfferData(string offerId) => perOfferGiftData.CreateIfMissing(offerId);
}
