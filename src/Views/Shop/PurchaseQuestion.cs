namespace Game.Shop;

/// What the trader asks before he sells.
public sealed record PurchaseQuestion(IAPBase Item, string Title, string Description = "");
