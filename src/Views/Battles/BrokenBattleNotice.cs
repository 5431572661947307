using System.Text;
using Game.Battles.Starts;
using Game.MultiBattles;
using Game.Stages;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Storage;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Battles;

/// Tells the player about a battle that was aborted by an error and refunded. Offers to retry and to save the log.
sealed class BrokenBattleNotice(
    IProjectContextSignalBus signals, IBattleStarter starter, MultiBattleSummaryUIController multiBattleSummary, Application application, IDisk? disk = null)
    : IInitializable, IDisposable
{
    public void Initialize() => signals.Subscribe<BattleCompletedSignal>(OnBattleCompleted);

    public void Dispose() => signals.TryUnsubscribe<BattleCompletedSignal>(OnBattleCompleted);

    void OnBattleCompleted(BattleCompletedSignal signal)
    {
        if (signal.result != BattleInfoResult.BackendError || application.IsQuitting) return;
        Report(signal.battleInfo, "Battle.Broken.Text".Translate(), signal.battleInfo.FailureReport);
        multiBattleSummary.ShowIfDue().Forget();                              // a series of battles ends here too, so its rewards must be shown
    }

    /// Tells the player about the aborted battle. If there is a `report`, he can save it as a log. Only campaign stages can be restarted directly, since
    /// other modes must register their battles.
    void Report(BattleInfo battle, string text, string? report)
    {
        var canRetry = battle.StageData is CampaignStageData;
        var dialog = LoadDialog(text, "Battle.Broken.Title".Translate(), canRetry ? "General.Retry".Translate() : "Ok",
            report == null ? null : "Battle.Broken.SaveLog".Translate(), DialogSentiment.Positive);
        dialog.onCancel += () => { };                             // otherwise closing the dialog would save the log
        if (canRetry) dialog.onAccept += () => starter.RestartBattle(battle);
        if (report != null) dialog.onReject += () => SaveLog(battle, report);
    }

    void SaveLog(BattleInfo battle, string report)
    {
        var path = Path.Combine(VududuzAndroidUtils.FilesDirPath, "battle-log.txt");
        try { (disk ?? new Disk()).Write(path, Encoding.UTF8.GetBytes(report)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Report(battle, "Battle.Broken.LogNotSaved".Translate(), report);
            return;
        }
        Report(battle, "Battle.Broken.LogSaved".Translate(("path", path)), report: null);
    }
}
