using Game.Analytics;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Shop;

/// The goods that are paid within the game, of this shop and of all others.
public sealed class NonFiatIAPBroker(ShopLayoutData layout, ILocalPlayerProvider players, ITimeProvider clock, IAnalyticsManager analytics) : IInitializable
{
    readonly OrderedDictionary<string, ShopItemInstance> uniqueIdToItemInstance = [];
    readonly HashSet<string> shopLayoutItemIds = [];

    public IReadOnlyCollection<ShopItemInstance> AllInstances => uniqueIdToItemInstance.Values;

    public void Initialize() => players.RunWhenLocalPlayerReady(RegisterLayout);
    public ShopItemInstance? TryGetIAP(string? uniqueId) => uniqueId == null ? null : uniqueIdToItemInstance.GetValueOrDefault(uniqueId);

    /// Stands in the layout of the shop itself.
    public bool IsShopLayoutItem(string? uniqueId) => uniqueId != null && shopLayoutItemIds.Contains(uniqueId);

    /// In this way other shops register their goods. A later item takes the place of one with the same id.
    public ShopItemInstance RegisterOrUpdateInstance(ShopItemInstanceData data) => uniqueIdToItemInstance[data.Config.uniqueId!] = new(data, clock, analytics);

    /// Goods that the store sells are in the IAPBroker.
    void RegisterLayout(IPlayer player)
    {
        foreach (var item in layout.AllItems.Where(item => string.IsNullOrEmpty(item.config.bundleId)))
        {
            if (shopLayoutItemIds.Add(item.config.uniqueId!)) RegisterOrUpdateInstance(player.GetOrCreateShopItemInstanceData(item, clock));
            else VududuzLogger.LogReportedError($"Found duplicate uniqueId in shop items {item.config.uniqueId}");
        }
    }
}
