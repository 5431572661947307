using Engine;
using Engine.Typography;
using Game.Maintenance;
using Game.Players.Messages;
using Game.Saves;
using Game.Support;
using Game.Tutorials;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Screens.Dialogs;

/// Shows dialogs for system signals, such as disk errors or maintenance. Does nothing if there are no scenes, for example on the server.
sealed class SystemSignalAlertPresenter(Lazy<ITutorialService> tutorials, IProjectContextSignalBus signals, [Optional] Scene? gameScene) : SignalListenerBase
{
    bool hasReportedDisk;

    public override void Initialize()
    {
        if (gameScene is null) return;
        listening.To<SavingTroubleSignal>(signals, ReportSavingTrouble);
        listening.To<ClientRestartRequiredSignal>(signals, _ => ReportOutsideTutorials(() => CharacterAlertDialog.LoadForceResetDialog()));
        listening.To<MaintenanceSignal>(signals, maintenance => ReportOutsideTutorials(() => ReportMaintenance(maintenance)));
        listening.To<SupportMailCopiedSignal>(signals, ReportClipboard);
    }

    void ReportSavingTrouble(SavingTroubleSignal signal)
    {
        if (signal.refusal is null || hasReportedDisk) return;
        hasReportedDisk = true;
        var (title, text) = DiskErrorTexts.Describe(signal.refusal, VududuzAndroidUtils.FilesDirPath);
        ReportOutsideTutorials(() => CharacterAlertDialog.LoadCriticalErrorDialog(text, title));
    }

    /// Shows a dialog about a system event, such as maintenance, by calling `action`. Waits until a running tutorial has ended, since no dialog can open
    /// during it.
    void ReportOutsideTutorials(Action action)
    {
        if (tutorials.Value.IsTutorialPlaying) ReportAfterTutorial(action).Forget();
        else action();
    }

    async Task ReportAfterTutorial(Action action)
    {
        await gameScene!.Loop.Until(() => !tutorials.Value.IsTutorialPlaying);
        action();
    }

    /// Shows a message about maintenance. It only contains the duration if that is at least half an hour.
    static void ReportMaintenance(MaintenanceSignal maintenance) => CharacterAlertDialog.LoadMaintenanceDialog(maintenance.hours is { } hours and > 0
        ? "General.Maintenance.Message.WithLength".Translate(("hours", hours))
        : "General.Maintenance.Message.WithoutLength".Translate());

    static void ReportClipboard(SupportMailCopiedSignal mail)
        => CharacterAlertDialog.LoadCriticalErrorDialog(mail.address == ""
            ? "Loading.NobodyAnswers".Translate(("folder", VududuzAndroidUtils.FilesDirPath))
            : "Loading.MailCopied".Translate(("address", Markup.Literal(mail.address))), "General.Support".Translate());
}
