using Game.Players;
using Game.Rewards;

namespace Game.Shop;

public sealed class ShopItemLocator(ILocalPlayerProvider players, NonFiatIAPBroker items, IAPBroker store)
{
    /// The first of the shop's own goods that gives what is looked for.
    public ShopItemInstanceData? GetShopItemMatchingReward(Func<PlayerReward, bool> predicate) => players.LocalPlayer?.data.shopItemInstanceDatas.Find(item =>
        (store.TryGetIAP(item.Config.uniqueId) != null || items.IsShopLayoutItem(item.Config.uniqueId)) && item.Config.rewards?.Exists(new(predicate)) == true);
}
