/*
 * Supplies the analytics parameters for island battles, combining the battle's own data with the
 * current cycle from the manager.
 */
using Game.Battles;
using Game.Rewards.Items;
using Game.Stages;

namespace Game.HexIsland;

sealed class VazovidiStageDataAnalyticsExtractor(IVazovidiManager island) : IBattleInfoAnalyticsExtractor
{
    public StageType StageType => StageType.VazovidiStage;

    public string GetAnalyticsPrefix(IStageData stageData) => "VazovidiBattle";

    /// <summary>
    /// StageData must be set. The boss check comes first, so a boss stage with start rules is
    /// reported as "Boss", not "Tower".
    /// </summary>
    public IEnumerable<(string Key, object? Value)> ParamsForStage(BattleInfo battleInfo) =>
    [
        ("Cycle", island.CurrCycleData.analyticsName),
        ("CycleDaysLeft", island.CycleDaysLeft),
        ("Stage", battleInfo.StageData!.AnalyticsTitle),
        ("StageType", battleInfo.StageData is VazovidiStageData { HasBossEnemy: true }
            ? "Boss" : battleInfo.ActiveStartRules is { HasRules: true } ? "Tower" : "Battle"),
        ("Difficulty", $"{battleInfo.difficulty}"),
        ("RewardsBooster", battleInfo.boosterAtStart.Multiplier()),
    ];
}
