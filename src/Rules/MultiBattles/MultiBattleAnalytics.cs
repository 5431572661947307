/*
 * Reports the start and the end of a series of battles to the analytics. Both events take their
 * first entries from Place, so they describe mode, stage and difficulty under the same keys.
 */
using Game.Analytics;
using Game.Battles;
using Game.Stages;

namespace Game.MultiBattles;

public static class MultiBattleAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        public void ReportMultiBattleStart(MultiBattleConfigType gameMode, BattleInfo battle, int amount, MultiBattleConfig config, bool sellsArtifacts) =>
            analytics.Report("MultiBattleStart",
            [
                .. Place(gameMode, battle), ("Amount", amount), ("StopOnLevelLimit", config.shouldStopWhenAllReachMaxLevel),
                ("StopOnLose", config.shouldStopOnLose), ("AutoSellArtifact", sellsArtifacts),
            ]);

        // Here "Amount" is the number of battles fought, while in the start event it is the number
        // asked for.
        public void ReportMultiBattleEnd(MultiBattleConfigType gameMode, BattleInfo battle, SummaryData summary, string reason) =>
            analytics.Report("MultiBattleEnd",
                [.. Place(gameMode, battle), ("Amount", summary.battles), ("EnergySpent", summary.battleCurrencySpent), ("Reason", reason)]);
    }

    /// <summary>
    /// A missing stage and an empty title both give "MissingStage".
    /// </summary>
    static (string, object?)[] Place(MultiBattleConfigType gameMode, BattleInfo battle) =>
    [
        ("GameMode", $"{gameMode}"), ("Stage", battle.StageData?.AnalyticsTitle is { Length: > 0 } title ? title : "MissingStage"),
        ("Difficulty", $"{battle.difficulty}"),
    ];
}
