/*
 * Turns the outcomes of cloud linking into analytics events and profile properties, as extension
 * methods of the analytics manager. They keep no state, except that the last reported sign-in
 * status is stored on the device, so that only changes raise an event.
 */
using Game.Analytics;
using Game.Cloud;
using Game.Saves;

namespace Game.CloudSaves.Linking;

public static class CloudLinkAnalytics
{
    const string SocialSignInSetting = "Analytics.PlayerSocialSignIn";

    extension(IAnalyticsManager analytics)
    {
        public void ReportCloudAutoConnectAttempt(bool doesSaveFileExist) => analytics.Report("CloudAutoConnectAttempt", ("SaveExists", doesSaveFileExist));

        public void ReportCloudAutoConnectFailed() => analytics.Report("CloudAutoConnectFailed");

        public void ReportLinkWithCloudProviderSuccess(string provider, string linkType) =>
            analytics.Report("LinkWithCloudProviderSuccess", ("provider", provider), ("linkType", linkType));

        public void ReportLinkWithCloudProviderFailed(string reason, FirebaseStates firebaseStatus) =>
            analytics.Report("LinkWithCloudProviderFailed", ("reason", reason), ("firebaseStatus", $"{firebaseStatus}"));

        // Also sent when a credential is already in use, after which linking can still succeed, so
        // this event alone doesn't prove a failed attempt.
        public void ReportLinkWithException(Exception e, string provider, FirebaseStates firebaseStatus) => analytics.Report("LinkWithCloudProviderException",
            ("exceptionType", e.GetType().FullName), ("exceptionMessage", e.Message), ("stackTrace", e.StackTrace ?? ""),
            ("provider", provider), ("firebaseStatus", $"{firebaseStatus}"), ("isRelinkAttempt", "False"));

        public void SetUserIDsPeopleProperty(IReadOnlyCollection<string> playerDataUserIDsHistory)
        {
            // Ids are joined in their given order, such as "a,b". An empty history leaves the
            // property as it was.
            if (playerDataUserIDsHistory.Count > 0) analytics.SetProfileProperty("UserIdHistory", string.Join(',', playerDataUserIDsHistory));
        }

        public void UpdatePlayerSocialSignIn(bool isCloudSyncEnabled)
        {
            analytics.SetProfileProperty("PlayerSocialSignIn", isCloudSyncEnabled);
            // The property is set on every call, the event only on a change: with false stored, a
            // first true is reported and a second is not.
            if (isCloudSyncEnabled == PlayerPrefsHelper.GetBool(SocialSignInSetting)) return;
            analytics.Report("PlayerSocialSignInChanged", ("NewValue", isCloudSyncEnabled));
            PlayerPrefsHelper.SetBool(SocialSignInSetting, isCloudSyncEnabled);
        }
    }
}
