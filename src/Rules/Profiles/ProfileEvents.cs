/*
 * Reports the start of a prestige to analytics, with the lifetime experience as "PlayerXp".
 */
using Game.Analytics;

namespace Game.Profiles;

public static class ProfileEvents
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportPrestigeStarted(int prestige, long lifetimeExperience) => analytics.Report("PrestigeStarted", ("Prestige", prestige), ("PlayerXp", lifetimeExperience));
    }
}
