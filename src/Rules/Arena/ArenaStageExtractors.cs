/*
 * Builds the prefix and parameters with which battles of the two arenas appear in analytics. Each
 * extractor answers for one StageType, reads tier and cycle from its stats service at the time of
 * the call, and takes the opponent from the battle's stage data. Both use the same extension
 * methods for tier and cycle, so missing values look alike in the two arenas.
 */
using Game.Battles;
using Game.Stages;

namespace Game.Arena;

/// Adds data about arena battles to analytics events.
sealed class RuzOriStageDataAnalyticsExtractor(IRuzOriStatsService stats) : IBattleInfoAnalyticsExtractor
{
    public StageType StageType => StageType.RuzOri;

    public string GetAnalyticsPrefix(IStageData stageData) => "ArenaBattle";

    public IEnumerable<(string Key, object? Value)> ParamsForStage(BattleInfo battleInfo)
    {
        // Null if the stage data are of another type. The parameters are then still sent, with
        // false and an empty name.
        var card = (battleInfo.StageData as RuzOriBattleStageData)?.Model;
        return
        [
            ("Tier", stats.TierName()), ("BattleMap", $"MapArena-{battleInfo.RuzOriBattleInfo?.mapIndex ?? 0}"), ("CycleId", stats.CycleName()),
            ("IsBotBattle", card?.IsBot ?? false), ("EnemyName", card?.playerName ?? ""),
        ];
    }
}

sealed class TowersArenaStageDataAnalyticsExtractor(ITowersArenaStatsService stats) : IBattleInfoAnalyticsExtractor
{
    public StageType StageType => StageType.TowersArena;

    public string GetAnalyticsPrefix(IStageData stageData) => "TowersArenaBattle";

    public IEnumerable<(string Key, object? Value)> ParamsForStage(BattleInfo battleInfo)
    {
        var card = (battleInfo.StageData as TowersArenaBattleStageData)?.Model;
        return
        [
            ("Tier", stats.TierName()), ("CycleId", stats.CycleName()), ("ActiveClass", stats.ActiveClass?.ToString() ?? "unknown"),
            ("EnemyName", card?.playerName ?? ""), ("PartyClass", card?.partyClass.ToString() ?? "unknown"),
        ];
    }
}

static class ArenaAnalyticsNameExtensions
{
    public static string TierName(this IArenaStatsService stats) => stats.CurrentTier?.Type.ToString() ?? "unknown";
    /// <summary>
    /// Between cycles there is no current event, so NO_CYCLE takes the place of the id.
    /// </summary>
    public static string CycleName(this IArenaStatsService stats) => stats.GetCurrentEventModel()?.Id.ToString() ?? ArenaAnalytics.NO_CYCLE;
}
