/*
 * Builds one dictionary of products, keyed by bundle id, on first use and answers every lookup
 * from it, including for products added later. Its ids come from fixed lists and from the shop and
 * deck items.
 */
using Game.LiveEvents.DeckOfFate;
using Game.Wording;

namespace Game.Shop;

/// The catalogue of all products that the store sells.
public sealed class ShopProductCatalogue(ShopLayoutData layout, DeckShopDataObject deckShop)
{
    /// <summary>
    /// Distinct is needed because ToDictionary throws on a repeated key, and one id may occur in
    /// several sources.
    /// </summary>
    Dictionary<string, DiamondPricedProduct> Products => field ??= Ids().Distinct().ToDictionary(id => id, id => new DiamondPricedProduct(id));

    public DiamondPricedProduct? Find(string? bundleId) => bundleId == null ? null : Products.GetValueOrDefault(bundleId);

    public bool TryAdd(DiamondPricedProduct product) => Products.TryAdd(product.BundleId, product);

    IEnumerable<string> Ids() =>
    [
        .. GameConsts.Shop.Offers.ALL_REMOTE_BACKEND_OFFER_IDS,
        .. GameConsts.Shop.Offers.OFFERS_LIST_IAP_ONLY,
        .. GameConsts.DailyDiamonds.ORDERED_PACK_IDS,
        GameConsts.GuildShop.DAILY_PACK_ID,
        .. layout.AllItems.Concat(deckShop.items).Select(item => item.config.bundleId).Where(id => !string.IsNullOrEmpty(id)).OfType<string>(),
    ];
}
