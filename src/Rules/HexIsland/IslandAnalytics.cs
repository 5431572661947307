/*
 * Turns events of the Mystery Island into analytics reports. The methods extend IAnalyticsManager,
 * so callers such as IslandRewardCollector pass typed values, while the event names and keys are
 * kept here.
 */
using Game.Analytics;
using Game.Battles.Costs;
using Game.Campaign;
using Game.Players.Energy;
using Game.Rewards.Progressive;

namespace Game.HexIsland;

public static class IslandAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportCollectVazovidiStarsMilestone(string cycle, SagaDifficulty difficulty, int milestone, int stars) =>
            analytics.Report("CollectVazovidiMilestone", ("Cycle", cycle), ("Difficulty", $"{difficulty}"), ("Milestone", milestone), ("Stages", stars));

        public void ReportCollectVazovidiChest(string cycle, SagaDifficulty difficulty, IContainerReward chest) =>
            analytics.Report("CollectVazovidiVault", ("Cycle", cycle), ("Difficulty", $"{difficulty}"), ("ChestType", chest.AnalyticsName));

        // Reports through ReportEnergySpent, which takes the currency as text. A type that isn't
        // one of the island's two currencies is still reported, as "Invalid", instead of throwing
        // an exception.
        public void ReportVazovidiCurrencySpent(BattleCurrencyType type, int spent, int remainingBalance, string source)
            => analytics.ReportEnergySpent(type switch
            {
                BattleCurrencyType.VazovidiMapScrolls => "MapScroll",
                BattleCurrencyType.VazovidiBossKeys => "BossKey",
                _ => "Invalid",
            }, spent, remainingBalance, source);
    }
}
