/*
 * Sends the event for a restored backup, with the caller's reason unchanged.
 */
using Game.Analytics;

namespace Game.Saves.Files;

public static class SaveAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportBackupSaveRestored(string reason) => analytics.Report("BackupSaveRestored", ("Reason", reason));
    }
}
