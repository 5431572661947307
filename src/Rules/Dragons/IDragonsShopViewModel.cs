using Game.Shop;

namespace Game.Dragons;

/// What dragon coins buy. Nothing is listed before Init.
public interface IDragonsShopViewModel
{
    event Action? OnRefreshed;

    IReadOnlyList<ShopItemsTabViewModel.Section> Sections { get; }

    void Init();

    /// Lists what is left, and reports the purchase. Those of other shops change nothing.
    void HandleIapPurchased(IAPBase? item, int quantity);
}
