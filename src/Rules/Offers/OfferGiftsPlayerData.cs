using MemoryPack;

namespace Game.Offers;

/// The free gifts that lie on offers.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class OfferGiftsPlayerData
{
    [MemoryPackOrder(0)] public int currentGiftIntervalIndex;
    [MemoryPackOrder(1)] public long giftIntervalDayTimestamp;
    [MemoryPackOrder(2)] public long lastGiftCollectionTime;
    [MemoryPackOrder(3)] public Dictionary<string, OfferExtraGiftData> perOfferGiftData { get => field ??= []; set; }

    /// While the day above lies far ahead: from here on another day counts as new. 0 as long as nobody waits for it.
    [MemoryPackOrder(4)] public long longestWait;

    public OfferExtraGiftData GetOrCreateOfferData(string offerId) => perOfferGiftData.CreateIfMissing(offerId);
}
