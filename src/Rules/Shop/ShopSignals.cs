namespace Game.Shop;

/// Something was bought, wherever it was. The item is missing where an earlier order arrives.
public readonly record struct ShopPurchasedSuccessfullySignal(IAPBase? item, int quantity);

public readonly record struct ShopOpenedSignal;
public readonly record struct ShopClosedSignal;
public readonly record struct ShopTabsCountChangedSignal;
