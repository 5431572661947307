using Game.Battles.Control;
using Game.Battles.Reactions;
using Game.Battles.Saves;
using Game.Battles.States;
using Game.Battles.Triggers;
using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Battles.Flow;

/// Runs one battle from its first wave to its result.
public sealed partial class BattleEngine : IDisposable
{
    const int DELAY_BEFORE_AI_TURN_MS = 200, DELAY_AFTER_CANT_ACT_IN_TURN_MS = 500, DELAY_AFTER_WIN_MS = 500;

    /// Limits that no normal battle reaches. They stop instant battles that don't end, and a side that could act endlessly.
    const int MAX_INSTANT_BATTLE_TURNS = 500, MaxCharacterTurnsPerTeamTurn = 100;

    readonly BattleEngineUtils battle;
    readonly BattleControllers controllers;
    readonly IBattleListener listener;
    readonly CancellationTokenSource retreat = new();

    public BattleEngine(BattleEngineUtils battle, BattleControllers controllers, IBattleListener? listener = null, BattleClock? clock = null)
    {
        (this.battle, this.controllers, this.listener) = (battle, controllers, listener ?? new NoListener());
        triggers = PostActionTriggerFactory.Create(battle);
        statusCleaner = new(battle);
        Clock = clock ?? new(FrameSchedulerProvider.Current);
        State.IsInstantBattle = battle.BattleInfo.IsQuickBattle;
        battle.BattleMapManager.OnCharacterPositionChanged += ApplyTileStatuses;
        State.OnCharacterLifeStateChanged += this.listener.OnCharacterLifeStateChanged;
    }

    public BattleClock Clock { get; }
    public BattleInfo BattleInfo => battle.BattleInfo;

    IBattleState State => battle.BattleState;

    /// Simulates an instant battle to its end, with both sides automated.
    public static void SimulateToEnd(BattleEngineUtils battle)
    {
        using var engine = new BattleEngine(battle, BattleControllers.BothAutomated(battle));
        engine.Run().GetAwaiter().GetResult();
    }

    /// Runs the battle. Completes at its end. Without a result if it is cancelled.
    public async Task Run(CancellationToken cancellationToken = default)
    {
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(cancellationToken, retreat.Token);
        battle.BattleInfo.status = BattleStatus.InProgress;
        try { await EndBattle(await MainBattleLoop(stop.Token), stop.Token); }
        catch (OperationCanceledException) when (retreat.IsCancellationRequested) { }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            RecordResult(BattleInfoResult.BackendError);
            throw;
        }
        finally { HealParty(); }
    }

    public void Retreat()
    {
        TakeWholePartyAsLost();
        RecordResult(BattleInfoResult.Retreat);
        HealParty();
        retreat.Cancel();
    }

    /// The log of this battle, which goes with a player's message to customer support.
    public string GetLog() => battle.Log.GetLog();

    public string SaveBattle() => BattleSave.Of(battle).ToString();

    public void Dispose() => retreat.Dispose();

    async ValueTask<BattleInfoResult> MainBattleLoop(CancellationToken cancellationToken)
    {
        listener.OnBattleStarted();
        battle.Log.LogBattleStarted();
        State.ResetTurnsTaken();
        State.TotalWaves = battle.BattleMapManager.BattleMapData.Waves.Count;
        var result = BattleInfoResult.Victory;
        for (var wave = 0; wave < State.TotalWaves && result == BattleInfoResult.Victory; wave++) result = await FightWave(wave, cancellationToken);
        await ExecuteTimeBasedTrigger<BattleTriggerOnBattleEnd>(cancellationToken);
        return result;
    }

    async ValueTask<BattleInfoResult> FightWave(int wave, CancellationToken cancellationToken)
    {
        await StartWave(wave, cancellationToken);
        var hasAnyTurnEnded = false;
        for (; !State.IsWaveOver(); hasAnyTurnEnded = true)
        {
            if (State.IsInstantBattle && State.TurnsTaken >= MAX_INSTANT_BATTLE_TURNS)
            {
                VududuzLogger.LogWarning($"Instant battle reached the turn cap ({MAX_INSTANT_BATTLE_TURNS}); ending as a defeat.");
                return BattleInfoResult.Defeat;
            }
            await ExecuteTeamTurn(cancellationToken);
            if (State.IsInstantBattle) await listener.YieldForInstantBattleUiIfNeeded(cancellationToken);
        }

        if (wave == State.TotalWaves - 1 || State.DidFriendlyTeamLose()) Clock.Stop();        // only the victory animation follows
        ClearGrayedCharacters();                                  // the character who made the last attack is still grey, too
        if (!hasAnyTurnEnded) CountTurn();
        await ExecuteTimeBasedTrigger<BattleTriggerOnWaveEnd>(cancellationToken);
        if (State.DidFriendlyTeamLose()) return BattleInfoResult.Defeat;
        // this dialog is only shown after a victory, so the result is certain
        if (wave == State.TotalWaves - 1 && BattleInfo.ShouldShowDialogs) RecordResult(BattleInfoResult.Victory);
        await ShowWaveDialog(wave, isStart: false, cancellationToken);
        ClearWave();
        return BattleInfoResult.Victory;
    }

    static async ValueTask Wait(int milliseconds, CancellationToken cancellationToken) =>
        await FrameSchedulerProvider.Current.Delay(milliseconds / 1000.0, token: cancellationToken);

    sealed class NoListener : IBattleListener;
}
