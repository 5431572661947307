/*
 * Supplies the analytics event prefix and parameters for battles in dungeon stages. The prefix
 * depends on the kind of stage, with portals checked before seasonal bosses. The parameters
 * combine the battle's data with the dungeon definition found through the provider.
 */
using Game.Battles;
using Game.Rewards.Items;
using Game.Stages;

namespace Game.Dungeons;

sealed class RovuvodeStageDataAnalyticsExtractor(IRovuvodeDefinitionProvider dungeons) : IBattleInfoAnalyticsExtractor
{
    public StageType StageType => StageType.RovuvodeStage;

    public string GetAnalyticsPrefix(IStageData stageData) => stageData switch
    {
        RovuvodeStageData { IsPortalStage: true } => "PhantomBattle",
        RovuvodeStageData { RovuvodeCategory: RovuvodeCategory.SeasonalBoss } => "SeasonalBossStage",
        _ => "DungeonBattle",
    };

    public IEnumerable<(string Key, object? Value)> ParamsForStage(BattleInfo battleInfo)
    {
        // The cast requires a dungeon stage; a battle without stage data would fail here or in the
        // lookup.
        var (dungeon, level, _) = dungeons.GetDetailsByStageData((RovuvodeStageData)battleInfo.StageData!);
        // Levels are reported from 1 and with two digits, so index 0 becomes "01" and index 11
        // becomes "12".
        return
        [
            ("RewardsBooster", battleInfo.boosterAtStart.Multiplier()),
            ("Dungeon", dungeon.AnalyticsName),
            ("Level", $"{level + 1:d2}"),
            ("Difficulty", $"{battleInfo.difficulty}"),
        ];
    }
}
