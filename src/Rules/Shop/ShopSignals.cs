namespace Game.Shop;

/// Something was bought, wherever it was.
public readonly record struct ShopPurchasedSuccessfullySignal;

public readonly record struct ShopOpenedSignal;
public readonly record struct ShopClosedSignal;
public readonly record struct ShopTabsCountChangedSignal;
