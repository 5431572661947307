/*
 * Listens for BattleStartingSignal between Initialize and Dispose. For each signal it stores the
 * booster in the battle, raises the attempt counter that belongs to the type of stage, and then
 * reports the start with the new number.
 */
using Game.Battles;
using Game.Campaign;
using Game.Dungeons;
using Game.HexIsland;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Stages;

/// Counts the player's attempts at a stage and reports started battles to analytics.
sealed class BattleStartingHandler(
    IProjectContextSignalBus signals, ISagaProgressManager saga, IRovuvodeProgressManager dungeons,
    IVazovidiManager island, IBattleStageAnalyticsManager analytics) : IInitializable, IDisposable
{
    public void Initialize() => signals.Subscribe<BattleStartingSignal>(HandleStart);

    public void Dispose() => signals.TryUnsubscribe<BattleStartingSignal>(HandleStart);

    void HandleStart(BattleStartingSignal signal)
    {
        var battle = signal.BattleInfo;
        // Keeps the booster set at this moment apart from rewardsBoosterType, which the
        // calculation of the rewards reads.
        battle.boosterAtStart = battle.rewardsBoosterType;
        var attempts = CountAttempt(battle);
        // VazovidiStageData is included by type, so its completion flag is sent even if no attempt
        // number came back. Battles that aren't counted send null, which differs from false.
        var isCounted = attempts != null || battle.StageData is VazovidiStageData;
        analytics.ReportStageStarting(battle, attempts, isCounted ? battle.DidCompleteBefore : null);
    }

    /// Counts an attempt at the battle's stage and returns the new number. Null for battles whose attempts aren't counted.
    int? CountAttempt(BattleInfo battle)
    {
        switch (battle.StageData)
        {
            case CampaignStageData stage:
                var record = saga.GetOrCreateMutableStageProgress(stage.StageID, battle.difficulty);
                // Raised before it is read, so the reported number includes the attempt that is
                // starting.
                record.IncreaseAttempts();
                return record.AttemptsCount;
            case RovuvodeStageData level:
                var progress = dungeons.GetRovuvodeProgress(level.RovuvodeType, battle.difficulty);
                progress.IncreaseAttempts(level.LevelIndex);
                return progress.GetTimesAttempted(level.LevelIndex);
            case VazovidiStageData:
                return island.IncreaseTileAttempts(battle);
            default:
                return null;
        }
    }
}
