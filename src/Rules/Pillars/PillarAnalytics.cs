/*
 * Reports the upgrade of a pillar stone as a single analytics event, with one field for each type
 * of medal.
 */
using Game.Analytics;
using Game.Rewards.Items;

namespace Game.Pillars;

public static class PillarAnalytics
{
    static readonly PillarsCurrencyType[] medals = Enum.GetValues<PillarsCurrencyType>();

    extension(IAnalyticsManager analytics)
    {
        // Medals absent from the payment are sent as 0, so each event carries the same fields
        // whichever medals were spent.
        public void ReportPillarsSlotUpgrade(string className, string statName, int level, IReadOnlyDictionary<PillarsCurrencyType, int> amountUsed)
            => analytics.Report("PillarUpgrade",
            [("Class", className), ("Stat", statName), ("Level", level),
                .. medals.Select(medal => ($"{medal}MedalsUsed", (object?)amountUsed.GetValueOrDefault(medal)))]);
    }
}
