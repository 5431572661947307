namespace Game.Shop;

/// Fired after every purchase. The item is null if an order from a previous session was delivered.
public readonly record struct ShopPurchasedSuccessfullySignal(IAPBase? item, int quantity);

public readonly record struct ShopOpenedSignal;
public readonly record struct ShopClosedSignal;
public readonly record struct ShopTabsCountChangedSignal;
