using Game.Battles.Results;
using Game.GuildBosses;
using Game.Players;
using Game.Saves;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Battles;

public sealed class BattleOrchestrator(
    Lazy<BattleSceneLoader> transition, ILocalPlayerProvider players, IBattleCompletedHandler completedHandler, ITimeScaler timeScaler,
    ISaveGameService saves,
    IProjectContextSignalBus signals)
    : IBattleOrchestrator
{
    /// True from the battle's start until UpdateBattleResult is called. The engine may already know the result before.
    bool isOpen;

    /// Completed after the battle's final dialog. Null before that dialog begins, or if the battle has none.
    TaskCompletionSource? finalDialog;

    public BattleInfo? currBattleInfo { get; private set; }
    public Task FinalDialogTask => finalDialog?.Task ?? Task.CompletedTask;

    public void PlayerPotentialBattle(BattleInfo info) => (currBattleInfo, info.status) = (info, BattleStatus.Potential);

    public void ResetCurrBattleInfo() => (currBattleInfo, isOpen) = (null, false);

    public void StartBattle()
    {
        var info = currBattleInfo ?? throw new InvalidOperationException("No battle has been offered.");
        EndFinalDialog();                                           // in case the previous battle's scene was closed early
        (info.status, isOpen) = (BattleStatus.InProgress, true);
        players.LocalPlayer!.playerState = PlayerStates.Battle;
        SafeInvoker.Run(() => signals.TryFire(new BattleStartingSignal(info)));         // the battle is paid, so an exception in a listener must not stop it
        transition.Value.Enter(info, onFailure: () => UpdateBattleResult(BattleInfoResult.BackendError)).Forget();
    }

    public async Task SettleBeforeFinalDialog()
    {
        if (!isOpen || finalDialog is not null || currBattleInfo is not { result: BattleInfoResult.Victory } info) return;
        finalDialog = new();
        SafeInvoker.Run(() => completedHandler.Execute(info.result, info));
        await saves.TrySaveDurably();
    }

    public Task BeforeEndBattle(bool isIntro) => isIntro ? transition.Value.LeaveIntroBattle() : transition.Value.Leave(currBattleInfo!);

    public void UpdateBattleResult(BattleInfoResult result, GuildBossDamageData? guildBossDamageData = null)
    {
        if (!isOpen || currBattleInfo is not { } info) return;
        (isOpen, info.status, info.result) = (false, BattleStatus.Completed, result);
        if (guildBossDamageData is { } damage) info.guildBossDamageData = damage;
        try
        {
            if (!EndFinalDialog()) completedHandler.Execute(result, info);
        }
        finally
        {
            timeScaler.Set(1);
            signals.TryFire(new BattleCompletedSignal(result, info));
        }
    }

    public void ForcePlayerRunIfNeeded()
    {
        if (currBattleInfo is not { } info) return;
        if (info.result == BattleInfoResult.NotSet) info.CountSummons();          // in portal battles, waves that were defeated before leaving are rewarded
        UpdateBattleResult(info.result == BattleInfoResult.NotSet ? BattleInfoResult.Retreat : info.result);
    }

    /// Completes FinalDialogTask, so that the code that waits for the end of the battle's final dialog continues. False if there was no such dialog.
    bool EndFinalDialog()
    {
        var words = finalDialog;
        finalDialog = null;
        return words?.TrySetResult() == true;
    }
}
