using Game.Shop;

namespace Game.Dragons;

/// The shop for dragon coins. Its sections are empty before Init.
public interface IDragonsShopViewModel
{
    event Action? OnRefreshed;

    IReadOnlyList<ShopItemsTabViewModel.Section> Sections { get; }

    void Init();

    /// After a purchase in the dragon shop, updates the shop's sections and reports the purchase to analytics. Purchases in other shops are ignored.
    void HandleIapPurchased(IAPBase? item, int quantity);
}
