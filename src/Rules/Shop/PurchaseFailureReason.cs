namespace Game.Shop;

/// The reasons for a failed purchase, as reported by the store. Other numbers are possible.
public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
}
