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

    /// If the clock stood far ahead, the day above lies in the future. Then new gifts come from this time on; otherwise it is 0.
    [MemoryPackOrder(4)] public long longestWait;

    public OfferExtraGiftData GetOrCreateOfferData(string offerId) => perOfferGiftData.CreateIfMissing(offerId);
}
