/*
 * Reports a restored backup to analytics, passing the given reason on as is.
 */
using Game.Analytics;

namespace Game.Saves.Files;

public static class SaveEvents
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportBackupSaveRestored(string reason) => analytics.Report("BackupSaveRestored", ("Reason", reason));
    }
}
