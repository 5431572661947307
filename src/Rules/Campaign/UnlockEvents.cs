/*
 * Reports the unlocking of selected features to analytics. The switch gives each one a fixed name
 * that isn't translated, so reports don't vary with the player's language; all other features are
 * ignored.
 */
using Game.Analytics;

namespace Game.Campaign;

public static class UnlockEvents
{
    extension(IAnalyticsManager analytics)
    {
        /// Only some are told of. A difficulty belongs to an item, such as an episode, which may be unnamed.
        public void ReportFeatureUnlocked(UnlockItemType itemType, string? itemName)
        {
            // The suffix tells apart the same item on several difficulties: SagaDifficulty2 with
            // the item "Episode 3" is reported as "Episode 3 Hard Difficulty". An arena without an
            // item name is reported as "Arena".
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
            if (feature != null) analytics.Report("FeatureUnlocked", ("FeatureType", feature), ("FeatureName", (string.IsNullOrEmpty(itemName) ? feature : itemName) + suffix));
        }
    }
}
