using Game.Analytics;

namespace Game.Notifications;

public static class NotificationPermissionAnalytics
{
    static bool didReportNotificationEnabled;

    extension(IAnalyticsManager analytics)
    {
        /// Reports to analytics that the player has enabled notifications, at most once per run.
        public void ReportPushNotificationEnable()
        {
            if (!Interlocked.Exchange(ref didReportNotificationEnabled, true)) analytics.Report("PushEnabled");
        }

        public void ReportPushNotificationAskResponse(bool allowed) => analytics.Report("AskPushResponse", ("Allowed", allowed));
        public void ReportPushNotificationDialogResponse(bool accepted) => analytics.Report("AskPushDialog", ("Accepted", accepted));
    }
}
