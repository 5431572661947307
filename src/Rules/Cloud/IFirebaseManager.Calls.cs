namespace Game.Cloud;

public partial interface IFirebaseManager
{
    /// Never raised on desktops, which have no device token.
    event Action<string>? OnTokenUpdated;

    /// Null if the call has failed.
    Task<RedeemPromoCodeResponseDto?> RedeemPromoCode(string promoCode, CancellationToken cancellationToken = default);
    Task<bool> MemberPurchasedDiamondGuildPack(string purchaseId, string offerId, CancellationToken cancellationToken = default);
    string? GetLastErrorByFuncName(string funcName);
}
