using Game.Analytics;
using Game.Offers;
using Game.Players;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Shop;

/// Registers everything that can be purchased under an id: offers in all currencies, and the shop items sold by the store.
public sealed class IAPBroker(
    ShopProductCatalogue catalogue, ShopLayoutData layout, ILocalPlayerProvider players, ITimeProvider clock, IAnalyticsManager analytics,
    PurchasedLocalOffers purchasedLocalOffers, IProjectContextSignalBus signals) : IInitializable
{
    readonly Dictionary<string, IAPBase> idToIAP = [];
    readonly Dictionary<string, IAPItem> bundleIdToItemIAP = [];
    readonly OrderedDictionary<string, Offer> idToOfferIAP = [];
    readonly List<ShopItemInstance> shopItems = [];
    readonly HashSet<string> offersWithoutProduct = [];          // the ids of offers whose missing product was already reported

    public event Action<IAPBase>? OnRegisteredIAP;
    public event Action<IAPBase>? OnUnregisterIAP;

    public IReadOnlyList<ShopItemInstance> ShopItems => shopItems;
    public IReadOnlyCollection<IAPItem> ItemsIAPs => bundleIdToItemIAP.Values;
    public IReadOnlyCollection<Offer> OfferIAPs => idToOfferIAP.Values;

    /// True when the shop items are registered, which happens as soon as the player's data are loaded. Offers can be registered before that.
    public bool IsReady { get; private set; }

    public void Initialize() => players.RunWhenLocalPlayerReady(RegisterProducts);
    public IAPBase? TryGetIAP(string? iapId) => iapId == null ? null : idToIAP.GetValueOrDefault(iapId);

    public bool IsRegistered(OfferData offerData) => idToOfferIAP.TryGetValue(offerData.UniqueIdWithFallback, out var known) && known.Data == offerData;

    /// Registers an offer. Replaces an offer with the same id if its data are different.
    public Offer RegisterOfferIAP(OfferData offerData)
    {
        if (IsRegistered(offerData)) return idToOfferIAP[offerData.UniqueIdWithFallback];
        var offer = new Offer(offerData, clock, purchasedLocalOffers, analytics, players, signals) { Product = catalogue.Find(offerData.id) };
        if (offer is { HasProduct: false, currency: PurchaseCurrency.Fiat } && !offerData.IsFree && offersWithoutProduct.Add(offer.Id))
            BugsnagWrapper.Breadcrumb($"The store doesn't know {offerData.id} yet, which {offer.Id} sells.");
        idToOfferIAP[offer.Id] = offer;
        Register(offer.Id, offer);
        return offer;
    }

    public void UnregisterOfferIAP(OfferData offerData)
    {
        var id = offerData.UniqueIdWithFallback;
        if (!idToOfferIAP.Remove(id)) VududuzLogger.LogReportedError($"UnregisterOfferIAP - failed, {id} not registered.");
        if (idToIAP.Remove(id, out var item)) OnUnregisterIAP?.Invoke(item);
    }

    /// Adds products to the catalogue, and assigns them to offers that were registered before.
    public void UpdatePlatformProducts(IEnumerable<DiamondPricedProduct> allProducts)
    {
        foreach (var product in allProducts.Where(catalogue.TryAdd))
            foreach (var offer in OfferIAPs.Where(offer => offer.BundleId == product.BundleId && offer.TryAttachLateProduct(product)))
                BugsnagWrapper.Breadcrumb($"The store knows {product.BundleId} by now, which {offer.Id} sells.");
    }

    /// Calls the action immediately, or as soon as an item of this type is registered under the id.
    public void RunWhenIapRegistered<T>(string iapId, Action<T> action) where T : IAPBase
    {
        if (TryGetIAP(iapId) is T known)
        {
            action(known);
            return;
        }
        BugsnagWrapper.Breadcrumb($"Offer with id {iapId} not registered yet, deferring action.");
        OnRegisteredIAP += RunOnce;

        void RunOnce(IAPBase item)
        {
            if (item is not T found || item.UniqueIdWithFallback != iapId) return;
            OnRegisteredIAP -= RunOnce;
            BugsnagWrapper.Breadcrumb($"IAP with id {iapId} registered, executing deferred action.");
            action(found);
        }
    }

    /// Makes the shop's items available for purchase by assigning them to the store's products, which determine their prices. Several items can use the same
    /// product.
    void RegisterProducts(IPlayer player)
    {
        foreach (var item in layout.AllItems)
        {
            if (catalogue.Find(item.config.bundleId) is not { } product) continue;
            var instance = new ShopItemInstance(player.GetOrCreateShopItemInstanceData(item, clock), clock, analytics) { Product = product };
            shopItems.Add(instance);
            Register(instance.UniqueId, instance);
        }
        foreach (var id in GameConsts.DailyDiamonds.ORDERED_PACK_IDS)
            Register(id, bundleIdToItemIAP[id] = new IAPDailyItem(analytics, players) { Product = catalogue.Find(id) });
        IsReady = true;
    }

    void Register(string id, IAPBase item)
    {
        idToIAP[id] = item;
        OnRegisteredIAP?.Invoke(item);
    }
}
