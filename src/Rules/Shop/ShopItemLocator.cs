using Game.Players;
using Game.Rewards;

namespace Game.Shop;

public sealed class ShopItemLocator(ILocalPlayerProvider players, NonFiatIAPBroker nonFiatBroker, IAPBroker store)
{
    /// Finds the first item of the main shop with a matching reward. Null if there is none.
    public ShopItemInstanceData? GetShopItemMatchingReward(Func<PlayerReward, bool> predicate) => players.LocalPlayer?.data.shopItemInstanceDatas.Find(item =>
        (store.TryGetIAP(item.Config.uniqueId) != null || nonFiatBroker.IsShopLayoutItem(item.Config.uniqueId))
            && item.Config.rewards?.Exists(new(predicate)) == true);
}
