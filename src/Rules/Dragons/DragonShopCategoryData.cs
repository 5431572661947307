namespace Game.Dragons;

/// A section of the dragons' shop: the key of its title, and the names of its goods.
public sealed record DragonShopCategoryData(string name, IReadOnlyList<string> items);
