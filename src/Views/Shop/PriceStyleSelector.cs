using Game.Art;
using Game.Currencies;
using Game.Kit;
using Game.Rewards.Items;

namespace Game.Shop;

/// Selects the currency icon and the button colour with which the price of a shop item is shown.
static class PriceStyleSelector
{
    public static TopPanelCurrency Currency(IAPBase item) => (item.currency, item.ConsumableItemId) switch
    {
        (PurchaseCurrency.Gold, _) => TopPanelCurrency.Gold,
        (PurchaseCurrency.ConsumableItem, ConsumableItemSystem.ITEM_ID_DRAGON_SHOP_CURRENCY) => TopPanelCurrency.DragonShopCurrency,
        (PurchaseCurrency.ConsumableItem, ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY) => TopPanelCurrency.GuildShopCurrency,
        _ => TopPanelCurrency.Diamond,
    };

    /// The colour of the purchase button.
    public static RgbColor GetColor(IAPBase item) => (Currency(item) == TopPanelCurrency.Diamond ? PurchaseCurrency.Diamonds : PurchaseCurrency.Gold)
        .ButtonColor();

    public static string Icon(IAPBase item) => Currency(item) switch
    {
        TopPanelCurrency.Gold => "gold",
        TopPanelCurrency.DragonShopCurrency => "coin-dragon",
        TopPanelCurrency.GuildShopCurrency => "coin-guild",
        _ => "diamond",
    };
}
