using Game.Shop;

namespace Game.Dragons;

/// A section of the dragon shop, with the localization key of its title.
public sealed record DragonShopCategoryData(string name, IReadOnlyList<ShopItemSingleData> items);
