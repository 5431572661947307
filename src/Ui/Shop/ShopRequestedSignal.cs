namespace Game.Shop;

/// Opens the shop above the current screen.
public readonly record struct ShopRequestedSignal(ShopScreenState state);
