using Game.Shop;

namespace Game.Dragons;

/// The shop for dragon coins. Its sections are empty before Init.
public interface IDragonsShopViewModel
{
    event Action? OnRefreshed;

    IReadOnlyList<ShopItemsTabViewModel.Section> Sections { get; }

    void Init();

    /// Updates the sections and reports the purchase. Purchases in other shops are ignored.
    void HandleIapPurchased(IAPBase? item, int quantity);
}
