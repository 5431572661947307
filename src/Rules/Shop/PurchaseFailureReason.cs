namespace Game.Shop;

/// As the store tells it. It may send further numbers.
public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
}
