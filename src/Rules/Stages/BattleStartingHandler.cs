using Game.Battles;
using Game.Campaign;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Stages;

/// Counts the attempt on the stage of every battle that starts, and tells of the start.
sealed class BattleStartingHandler(IProjectContextSignalBus signals, ISagaProgressManager saga, IBattleStageAnalyticsManager analytics) : IInitializable, IDisposable
{
    public void Initialize() => signals.Subscribe<BattleStartingSignal>(Count);

    public void Dispose() => signals.TryUnsubscribe<BattleStartingSignal>(Count);

    void Count(BattleStartingSignal signal)
    {
        var battle = signal.BattleInfo;
        var record = battle.StageData is CampaignStageData stage ? saga.GetOrCreateMutableStageProgress(stage.StageID, battle.difficulty) : null;
        record?.IncreaseAttempts();
        Aside.Run(() => analytics.ReportStageStarting(battle, record?.AttemptsCount, record == null ? null : battle.DidCompleteBefore));
    }
}
