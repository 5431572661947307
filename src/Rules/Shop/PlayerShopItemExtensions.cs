using Game.Players;
using Infrastructure.Clocks;

namespace Game.Shop;

public static class PlayerShopItemExtensions
{
    /// Returns the player's purchase data of a shop item. Price and limits are always updated from the content.
    public static ShopItemInstanceData GetOrCreateShopItemInstanceData(this IPlayer player, ShopItemSingleData itemData, ITimeProvider clock)
    {
        var known = player.data.shopItemInstanceDatas;
        if (known.Find(data => data.config?.uniqueId == itemData.config.uniqueId) is { } instance) instance.config = itemData.config;
        else known.Add(instance = new(itemData.config, clock));
        instance.getName = () => itemData.displayData.DisplayName;
        return instance;
    }
}
