/*
 * Sends the player's answers about notifications to analytics, as one event for each kind of
 * question, with the answer as Accepted.
 */
using Game.Analytics;

namespace Game.Notifications;

public static class PermissionEvents
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportPushNotificationAskResponse(bool accepted) => analytics.Report("AskPushResponse", ("Accepted", accepted));
        public void ReportPushNotificationDialogResponse(bool accepted) => analytics.Report("AskPushDialog", ("Accepted", accepted));
    }
}
