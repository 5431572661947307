/*
 * Turns login, promo code and offer popup data into analytics events, as extension methods that
 * fix the event and parameter names in one place.
 */
using Game.Analytics;

namespace Game.Cloud;

public static class LoginAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportClientLoginBegin(FirebaseStates state) => analytics.Report("ClientLoginBegin", ("FirebaseState", $"{state}"));

        public void ReportClientLoginResponse(bool success, string? lastError, FirebaseStates state) =>
            analytics.Report("ClientLoginResponse", ("Success", success), ("FirebaseState", $"{state}"), ("LastError?", lastError));

        // Upper case makes "gift" and "Gift" count as the same code.
        public void ReportCollectPromoCode(string promoCode) => analytics.Report("CollectPromoCode", ("PromoCode", promoCode.ToUpperInvariant()));

        // The variant's name is built from the settings: free gifts with 1800 seconds give
        // "FreeGifts,PopupsEvery30min", and 0 seconds without gifts give "PopupsOnlyOnce". Minutes
        // are rounded down, so 90 seconds become "Every1min".
        public void TrackOfferPopupAndGiftExperiment(bool allowFreeGifts, int loginToFirstPopupIntervalSeconds, int popupIntervalSeconds)
            => analytics.TrackExperiment(
            "PopupManagementV2",
            $"{(allowFreeGifts ? "FreeGifts," : "")}Popups{(popupIntervalSeconds >= 1 ? $"Every{popupIntervalSeconds / 60}min" : "OnlyOnce")}",
            ("AllowFreeGifts", allowFreeGifts), ("LoginToFirstPopupIntervalSeconds", loginToFirstPopupIntervalSeconds),
            ("PopupIntervalSeconds", popupIntervalSeconds));
    }
}
