namespace Game.Shop;

/// The shop opens over whatever is open.
public readonly record struct ShopRequestedSignal(ShopScreenState state);
