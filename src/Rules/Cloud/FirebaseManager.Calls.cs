using Infrastructure.Cloud;
using Infrastructure.Device;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Cloud;

/// The part that receives push messages, and makes calls that belong to no other service.
public sealed partial class FirebaseManager
{
    const string DEVICE_TOKEN_KEY = "DEVICE_TOKEN_KEY";
    const int FramesBeforeRegistration = 10;

    public event Action<string>? OnTokenUpdated;
    /// Raised when a push message arrives, with its title and text.
    public event Action<string, string>? onPushNotificationRecieved;

    static string UserDeviceToken => DeviceSettings.Store.GetString(DEVICE_TOKEN_KEY);
    static string Appsflyerid => DeviceSettings.Store.GetString("APPSFLYER_USER_ID");

    /// Redeems a promo code. Null if the server couldn't be reached. The nonce tells the server that this save hasn't received the gift yet, so that it is
    /// given again if a response was lost or the game was closed.
    public async Task<RedeemPromoCodeResponseDto?> RedeemPromoCode(string promoCode, CancellationToken cancellationToken)
    {
        var code = promoCode.ToUpperInvariant();                  // culture-invariant, since Turkish has another capital I
        var nonce = players.LocalPlayer?.data is { } save && !save.redeemedPromoCodes.Contains(code) ? $"{save.playingStartTime}" : null;
        var parameters = backend.Parameters(("code", code), ("nonce", nonce));
        return (await backend.ExecuteRemoteFunctionWithData<RedeemPromoCodeResponseDto>("promos-redeemPromoCode", parameters, cancellationToken)).Value;
    }

    public async Task<bool> MemberPurchasedDiamondGuildPack(string purchaseId, string offerId, CancellationToken cancellationToken)
    {
        if (string.IsNullOrEmpty(purchaseId)) throw new ArgumentException("purchaseId cannot be null or empty.", nameof(purchaseId));
        var parameters = backend.Parameters(("purchaseId", purchaseId), ("offerId", offerId));
        return (await backend.ExecuteRemoteFunctionWithData<bool>("guilds-shop-memberPurchasedDiamondGuildPack", parameters, cancellationToken)).Value;
    }

    public void LogEnergyUsage(EnergyUsageLog usage) => backend.ExecuteRemoteFunctionWithData("users-logEnergyUsage", backend.Parameters(
        ("energyType", usage.energyType), ("prevEnergy", usage.prevEnergy), ("currEnergy", usage.currEnergy), ("desc", usage.desc))).Forget();

    public string? GetLastErrorByFuncName(string funcName) => backend.GetLastErrorByFuncName(funcName);

    async Task RegisterForRemoteNotifications()
    {
        var due = frameScheduler.Frame + FramesBeforeRegistration;
        await frameScheduler.Until(() => frameScheduler.Frame >= due);
        listening.To(() => cloud.Messaging.MessageReceived += OnPushMessage, () => cloud.Messaging.MessageReceived -= OnPushMessage);
        try
        {
            var token = await cloud.Messaging.GetToken();
            if (token != UserDeviceToken)
            {
                DeviceSettings.Store.SetString(DEVICE_TOKEN_KEY, token);
                DeviceSettings.Store.Save();
            }
            if (token == "") BugsnagWrapper.Breadcrumb("An empty token received from Firebase Messaging");
            else OnTokenUpdated?.Invoke(token);
        }
        catch (CloudException e) { BugsnagWrapper.Breadcrumb($"RegisterForRemoteNotifications FirebaseException: {e.Message}"); }
    }

    void OnPushMessage(PushNotification? notification)
    {
        if (notification == null) VududuzLogger.LogWarning("Received a new empty message");
        else onPushNotificationRecieved?.Invoke(notification.Title, notification.Body);
    }
}
