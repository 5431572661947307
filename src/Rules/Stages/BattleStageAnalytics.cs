/*
 * Turns the events of a stage into analytics events. Loading is reported directly, with a duration
 * measured from the time kept in stageLoadingStartedAt, so the start must be reported before the
 * end. Starts and results of battles go through Report, which picks the extractor for the stage
 * type, lets it choose the prefix of the event's name, and joins its parameters with those from
 * OfEveryBattle. Battles without stage data, and stage types without an extractor, send no such
 * event.
 */
using Game.Analytics;
using Game.Battles;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.Stages;

sealed class BattleStageAnalytics(
    IAnalyticsManager analytics, Lazy<IReadOnlyList<IBattleInfoAnalyticsExtractor>> extractors,
    Lazy<IMultiBattleManager> multiBattles, ILocalPlayerProvider players,
    ITimeProvider clock)
    : IBattleStageAnalyticsManager
{
    DateTime? stageLoadingStartedAt;

    public void ReportStageLoadingStart(BattleInfo stageInfo)
    {
        analytics.Report("StageLoadingStart", StageName(stageInfo));
        // Must be the name that ReportStageLoadingEnd reports, so change both together.
        analytics.StartTimedEvent("StageLoadingEnd");
        stageLoadingStartedAt = clock.Now;
    }

    public void ReportStageLoadingEnd(BattleInfo stageInfo)
    {
        // The subtraction gives null if no start was recorded; the event is then still sent, with
        // a null duration. A load of 2.5 seconds gives 2500.
        analytics.Report("StageLoadingEnd", StageName(stageInfo), ("DurationMs?", (long?)(clock.Now - stageLoadingStartedAt)?.TotalMilliseconds));
        stageLoadingStartedAt = null;
    }

    public void ReportStageStarting(BattleInfo battleInfo, int? attemptsCount, bool? didCompleteBefore)
        => Report(battleInfo, "Start", attemptsCount, didCompleteBefore);

    public void ReportStageEnded(BattleInfo battleInfo, BattleInfoResult result, int? attemptsCount, bool? didCompleteBefore)
    {
        var suffix = result switch { BattleInfoResult.Victory => "Won", BattleInfoResult.Defeat => "Lost", BattleInfoResult.Retreat => "Retreat", _ => null };
        if (suffix != null) Report(battleInfo, suffix, attemptsCount, didCompleteBefore);
        else VududuzLogger.LogReportedErrorOnce($"No handling found for battle result: {result}", $"{nameof(ReportStageEnded)}.{result}");
    }

    /// Reports the start or the end of a battle to analytics. `suffix` completes the event's name, for example "Start" or "Won". An exception while
    /// collecting the parameters is reported and doesn't affect the battle.
    void Report(BattleInfo battle, string suffix, int? attemptsCount, bool? didCompleteBefore) => SafeInvoker.Run(() =>
    {
        if (battle.StageData is not { } stage) return;
        if (extractors.Value.FirstOrDefault(mode => mode.StageType == stage.StageType) is not { } extractor)
        {
            VududuzLogger.LogReportedErrorOnce($"No analytics extractor for stage type: {stage.StageType}", $"AnalyticsExtractor.{stage.StageType}");
            return;
        }
        analytics.Report(extractor.GetAnalyticsPrefix(stage) + suffix,
            [("DidCompleteBefore?", didCompleteBefore), ("NumOfAttempts?", attemptsCount), .. OfEveryBattle(battle), .. extractor.ParamsForStage(battle)]);
    });

    static (string, object?) StageName(BattleInfo info) => ("StageName", info.StageData?.AnalyticsTitle ?? "Unknown");

    /// <summary>
    /// Runs lazily, while Report builds the parameter list, so an exception in here is raised
    /// inside the SafeInvoker call there.
    /// </summary>
    IEnumerable<(string Key, object? Value)> OfEveryBattle(BattleInfo battle)
    {
        yield return ("EnemyTeamPower", PowerCalculationHelper.CalcPartyStrength(battle.enemyCharactersPerWave.SelectMany(wave => wave), battle.EnemyDragon));
        yield return ("PlayerTeamPower", PowerCalculationHelper.CalcPartyStrength(battle.localPlayerStartingArmy, battle.FriendlyDragon));
        yield return ("AutoBattle", battle.WasAutoBattleUsed ?? false);
        yield return ("AutoBattleEntire", battle.WasEntirelyAutoBattle ?? false);
        // Without valid stats both keys are left out instead of being sent as zero.
        if (battle.completionStats is { IsValid: true } stats)
        {
            yield return ("Turns", stats.turnsTaken);
            yield return ("$duration", stats.timeTaken / 1000);
        }
        if (multiBattles.Value is { IsMultiBattleRunning: true } run)
        {
            // While the battle has no result, it is counted on top of the completed ones: after 2
            // completed battles, the start of the next reports 3.
            yield return ("Multi-Battle", run.MultiBattlesCompleted + (battle.result == BattleInfoResult.NotSet ? 1 : 0));
            yield return ("AutoSellArtifact", players.LocalPlayer!.data.ArtifactSellingFilterData.isEnabled);
        }
        yield return ("Team?", battle.PartyKeyPreset);
        // The dragon flags are left out where dragons aren't supported, so false means that a
        // dragon was possible but absent.
        if (!battle.AreDragonsSupported) yield break;
        yield return ("PlayerDragon", battle.FriendlyDragon != null);
        yield return ("EnemyDragon", battle.EnemyDragon != null);
    }
}
