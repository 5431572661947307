using Game.Shop;

namespace Game.Dragons;

/// A section of the dragons' shop: the key of its title, and its goods.
public sealed record DragonShopCategoryData(string name, IReadOnlyList<ShopItemSingleData> items);
