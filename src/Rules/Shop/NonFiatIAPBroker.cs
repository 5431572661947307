using Game.Analytics;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Shop;

/// Registers all items that are paid with in-game currencies, from the shop and from other shops.
public sealed class NonFiatIAPBroker(ShopLayoutData layout, ILocalPlayerProvider players, ITimeProvider clock, IAnalyticsManager analytics) : IInitializable
{
    readonly OrderedDictionary<string, ShopItemInstance> uniqueIdToItemInstance = [];
    readonly HashSet<string> shopLayoutItemIds = [];

    public IReadOnlyCollection<ShopItemInstance> AllInstances => uniqueIdToItemInstance.Values;

    public void Initialize() => players.RunWhenLocalPlayerReady(RegisterLayout);
    public ShopItemInstance? TryGetIAP(string? uniqueId) => uniqueId == null ? null : uniqueIdToItemInstance.GetValueOrDefault(uniqueId);

    /// True if the item belongs to the main shop.
    public bool IsShopLayoutItem(string? uniqueId) => uniqueId != null && shopLayoutItemIds.Contains(uniqueId);

    /// Registers a shop item. Items that don't belong to the main shop must be registered by their own shop. Replaces an item with the same id.
    public ShopItemInstance RegisterOrUpdateInstance(ShopItemInstanceData data) => uniqueIdToItemInstance[data.Config.uniqueId!] = new(data, clock, analytics);

    /// Registers the main shop's items, except for those sold by the store, which IAPBroker registers.
    void RegisterLayout(IPlayer player)
    {
        foreach (var item in layout.AllItems.Where(item => string.IsNullOrEmpty(item.config.bundleId)))
        {
            if (shopLayoutItemIds.Add(item.config.uniqueId!)) RegisterOrUpdateInstance(player.GetOrCreateShopItemInstanceData(item, clock));
            else VududuzLogger.LogReportedError($"Found duplicate uniqueId in shop items {item.config.uniqueId}");
        }
    }
}
