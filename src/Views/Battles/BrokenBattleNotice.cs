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

/// Tells the player of a battle that broke and was paid back, and offers to try again and to keep its log.
sealed class BrokenBattleNotice(
    IProjectContextSignalBus signals, IBattleStarter starter, MultiBattleSummaryUIController series, Application application, IDisk? disk = null)
    : IInitializable, IDisposable
{
    public void Initialize() => signals.Subscribe<BattleCompletedSignal>(OnBattleCompleted);

    public void Dispose() => signals.TryUnsubscribe<BattleCompletedSignal>(OnBattleCompleted);

    void OnBattleCompleted(BattleCompletedSignal signal)
    {
        if (signal.result != BattleInfoResult.BackendError || application.IsQuitting) return;
        Tell(signal.battleInfo, "Battle.Broken.Text".Translate(), signal.battleInfo.FailureReport);
        series.ShowIfDue().Forget();                              // a series ends with its broken battle, and no result follows that would show its sum
    }

    /// Only a stage of the campaign can simply be started again: the other modes have their own books to keep.
    void Tell(BattleInfo battle, string text, string? report)
    {
        var canRetry = battle.StageData is CampaignStageData;
        var dialog = LoadDialog(text, "Battle.Broken.Title".Translate(), canRetry ? "General.Retry".Translate() : "Ok",
            report == null ? null : "Battle.Broken.SaveLog".Translate(), DialogSentiment.Positive);
        dialog.onCancel += () => { };                             // without it, leaving would count as the second button, and save the log
        if (canRetry) dialog.onAccept += () => starter.RestartBattle(battle);
        if (report != null) dialog.onReject += () => SaveLog(battle, report);
    }

    void SaveLog(BattleInfo battle, string report)
    {
        var path = Path.Combine(VududuzAndroidUtils.FilesDirPath, "battle-log.txt");
        try { (disk ?? new Disk()).Write(path, Encoding.UTF8.GetBytes(report)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Tell(battle, "Battle.Broken.LogNotSaved".Translate(), report);
            return;
        }
        Tell(battle, "Battle.Broken.LogSaved".Translate(("path", path)), report: null);
    }
}
