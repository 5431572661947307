using Game.Players;
using Infrastructure.Clocks;

namespace Game.Offers;

/// Counts the purchases of each offer, by its unique id.
public sealed class PurchasedLocalOffers(ILocalPlayerProvider players, ITimeProvider clock)
{
    /// The purchase records by the id of the offer. Cached, since every refresh of the shop looks up all offers.
    Dictionary<string, PurchasedOfferAndCount> index = [];
    int indexed;

    List<PurchasedOfferAndCount>? Records => players.LocalPlayer?.data.purchasedOffersAndCount;

    public bool DidPurchaseAnyOffer => Records is [_, ..];

    /// The total number of purchases of an offer, and the time of the last one.
    public (int count, long timestamp) GetHistoricPurchaseData(string uniqueId)
        => Find(uniqueId) is { } record ? (record.count, record.lastPurchasedTimestamp) : (0, 0);

    /// The number of purchases since the offer was last started. Compared with its limit.
    public int GetCountPurchased(string uniqueId) => Find(uniqueId)?.CountThisRun ?? 0;

    public void StartNewRun(string uniqueId)
    {
        if (Find(uniqueId) is { } record) record.countBeforeCurrentRun = record.count;
    }

    /// Records a purchase. Returns how often the player has bought this offer.
    public int LogOfferPurchased(string uniqueId)
    {
        if (uniqueId == "" || players.LocalPlayer is not { } player) return 0;
        if (Find(uniqueId) is not { } record) (player.data.purchasedOffersAndCount ??= []).Add(record = new() { id = uniqueId });
        record.lastPurchasedTimestamp = clock.Now.toTimestamp();
        return ++record.count;
    }

    /// The record of how often an offer was bought. Null if it never was. If two records have the same id, the later one is used.
    PurchasedOfferAndCount? Find(string uniqueId)
    {
        var count = Records?.Count ?? 0;
        if (count != indexed)
            (index, indexed) = ((Records ?? []).GroupBy(record => record.id ?? "").ToDictionary(group => group.Key, group => group.Last()), count);
        return index.GetValueOrDefault(uniqueId);
    }
}
