/*
 * Reports a "FeatureUnlocked" analytics event for a chosen few of the unlockable item types. The
 * switch turns the type into a feature name and a suffix, and a type outside it gives null, so
 * nothing is sent.
 */
using Game.Analytics;
using Game.Campaign;

namespace Game.Spare;

public static class FeatureUnlockAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        /// Reports to analytics that a feature was unlocked. Only some features are reported. Without an itemName, the feature's own name is used.
        public void ReportFeatureUnlocked(UnlockItemType itemType, string? itemName)
        {
            var (feature, suffix) = itemType switch
            {
                UnlockItemType.RuzOriArena => ("Arena", ""),
                UnlockItemType.Rovuvode => ("Dungeons", ""),
                UnlockItemType.RankUpAltar => ("Altar of Souls", ""),
                UnlockItemType.SagaDifficulty2 => ("Hard Difficulty", " Hard Difficulty"),
                UnlockItemType.SagaDifficulty3 => ("Brutal Difficulty", " Brutal Difficulty"),
                UnlockItemType.SagaDifficulty4 => ("Nightmare Difficulty", " Nightmare Difficulty"),
                UnlockItemType.PillarsOfPower => ("Pillars of Power", ""),
                UnlockItemType.TowersArena => ("Raids Arena", ""),
                _ => (null, null),
            };
            // The suffix keeps difficulties of the same item apart: SagaDifficulty2 with the
            // itemName "Saga" is reported with the name "Saga Hard Difficulty".
            if (feature != null)
                analytics.Report("FeatureUnlocked", ("FeatureType", feature), ("FeatureName", (string.IsNullOrEmpty(itemName) ? feature : itemName) + suffix));
        }
    }
}
