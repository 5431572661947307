namespace Game.Cloud;

public partial interface IFirebaseManager
{
    /// Never comes on a desktop, whose token is empty.
    event Action<string>? OnTokenUpdated;

    /// Null when the call has failed.
    Task<RedeemPromoCodeResponseDto?> RedeemPromoCode(string promoCode, CancellationToken cancellationToken = default);
    Task<bool> MemberPurchasedDiamondGuildPack(string purchaseId, string offerId, CancellationToken cancellationToken = default);
    string? GetLastErrorByFuncName(string funcName);
}
