/*
 * Describes raids on towers for analytics. ReportUnfoughtRaid sends an event for a raid settled
 * without a battle, while the extractor supplies the event prefix and parameters for battles of
 * the type TowerAttackStage.
 */
using Game.Analytics;
using Game.Battles;
using Game.Characters;
using Game.Rewards.Items;
using Game.Stages;

namespace Game.Empire.Raids;

static class RaidAnalytics
{
    extension(IAnalyticsManager analytics)
    {
        // The outcome is part of the event name, not a parameter. A tower without a class is
        // reported as "Unknown".
        public void ReportUnfoughtRaid(int attackNumber, CharacterClasses? tower, bool isWon) => analytics.Report(
            isWon ? "EnemyRaidOfflineBattleWon" : "EnemyRaidOfflineBattleLost", ("StageNumber", attackNumber), ("TargetTower", tower?.ToString() ?? "Unknown"));
    }
}

sealed class TowerAttackStageDataAnalyticsExtractor : IBattleInfoAnalyticsExtractor
{
    public StageType StageType => StageType.TowerAttackStage;

    public string GetAnalyticsPrefix(IStageData stageData) => "EnemyRaidBattle";

    /// <summary>
    /// Requires a battle whose StageData is set.
    /// </summary>
    public IEnumerable<(string Key, object? Value)> ParamsForStage(BattleInfo battleInfo) =>
    [
        ("StageId", battleInfo.StageData!.StageID), ("StageTitle", battleInfo.StageData.TitleLocalized),
        ("BattleScenery", $"{battleInfo.StageData.BattleScenery}"),
        ("Difficulty", $"{battleInfo.difficulty}"), ("RewardsBooster", battleInfo.boosterAtStart.Multiplier()), ("AttackNumber?", battleInfo.TowerAttackNumber),
    ];
}
