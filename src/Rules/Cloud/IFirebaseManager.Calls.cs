namespace Game.Cloud;

public partial interface IFirebaseManager
{
    /// Raised when the device's token for push messages has changed. Never raised on desktops, which have none.
    event Action<string>? OnTokenUpdated;

    /// Redeems a promo code. Null if the call has failed.
    Task<RedeemPromoCodeResponseDto?> RedeemPromoCode(string promoCode, CancellationToken cancellationToken = default);
    Task<bool> MemberPurchasedDiamondGuildPack(string purchaseId, string offerId, CancellationToken cancellationToken = default);
    string? GetLastErrorByFuncName(string funcName);
}
