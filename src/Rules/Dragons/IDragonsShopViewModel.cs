using Game.Shop;

namespace Game.Dragons;

/// The shop for dragon coins. Its sections are empty before Init.
public interface IDragonsShopViewModel
{
    event Action? OnRefreshed;

    IReadOnlyList<ShopItemsTabViewModel.Section> Sections { get; }

    void Init();

    /// Updates the sections of the dragon shop after a purchase there and reports it. Purchases in other shops are ignored.
    void HandleIapPurchased(IAPBase? item, int quantity);
}
