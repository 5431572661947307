namespace Game.Shop;

/// What the player comes to the shop for.
public sealed record ShopScreenState(ShopSectionLinkType sectionLinkType);

public enum ShopSectionLinkType { None = 0, Gold = 1, Diamonds = 2, ResourcesWithDiamonds = 3 }
