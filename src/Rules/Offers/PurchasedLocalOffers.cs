using Game.Players;
using Infrastructure.Clocks;

namespace Game.Offers;

/// How often the player has bought an offer, by its unique id.
public sealed class PurchasedLocalOffers(ILocalPlayerProvider players, ITimeProvider clock)
{
    /// Every offer of every refresh is looked up here.
    Dictionary<string, PurchasedOfferAndCount> index = [];
    int indexed;

    List<PurchasedOfferAndCount>? Records => players.LocalPlayer?.data.purchasedOffersAndCount;

    public bool DidPurchaseAnyOffer => Records is [_, ..];

    /// In all, and when it was last bought.
    public (int count, long timestamp) GetHistoricPurchaseData(string uniqueId) => Find(uniqueId) is { } record ? (record.count, record.lastPurchasedTimestamp) : (0, 0);

    /// Since its last run began: by this count it sells out.
    public int GetCountPurchased(string uniqueId) => Find(uniqueId)?.CountThisRun ?? 0;

    public void StartNewRun(string uniqueId)
    {
        if (Find(uniqueId) is { } record) record.countBeforeCurrentRun = record.count;
    }

    /// Returns the count in all.
    public int LogOfferPurchased(string uniqueId)
    {
        if (uniqueId == "" || players.LocalPlayer is not { } player) return 0;
        if (Find(uniqueId) is not { } record) (player.data.purchasedOffersAndCount ??= []).Add(record = new() { id = uniqueId });
        record.lastPurchasedTimestamp = clock.Now.toTimestamp();
        return ++record.count;
    }

    /// Where two records have the same id, the later one counts.
    PurchasedOfferAndCount? Find(string uniqueId)
    {
        var count = Records?.Count ?? 0;
        if (count != indexed) (index, indexed) = ((Records ?? []).GroupBy(record => record.id ?? "").ToDictionary(same => same.Key, same => same.Last()), count);
        return index.GetValueOrDefault(uniqueId);
    }
}
