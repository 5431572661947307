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
sealed class SystemSignalAlertPresenter(Lazy<ITutorialService> lessons, IProjectContextSignalBus signals, [Optional] Scene? game) : SignalListenerService
{
    bool hasToldOfDisk;

    public override void Initialize()
    {
        if (game is null) return;
        listening.To<SavingTroubleSignal>(signals, TellOfDisk);
        listening.To<ClientRestartRequiredSignal>(signals, _ => TellOutsideLessons(() => CharacterAlertDialog.LoadForceResetDialog()));
        listening.To<MaintenanceSignal>(signals, repairs => TellOutsideLessons(() => TellOfRepairs(repairs)));
        listening.To<SupportMailCopiedSignal>(signals, TellOfClipboard);
    }

    void TellOfDisk(SavingTroubleSignal signal)
    {
        if (signal.refusal is null || hasToldOfDisk) return;
        hasToldOfDisk = true;
        var (title, text) = DiskErrorTexts.Describe(signal.refusal, VududuzAndroidUtils.FilesDirPath);
        TellOutsideLessons(() => CharacterAlertDialog.LoadCriticalErrorDialog(text, title));
    }

    /// Shows a message, but only after a running tutorial has ended, since no dialog can open during it. The message must not be lost, since its signal isn't
    /// repeated.
    void TellOutsideLessons(Action tell)
    {
        if (lessons.Value.IsTutorialPlaying) TellAfterLesson(tell).Forget();
        else tell();
    }

    async Task TellAfterLesson(Action tell)
    {
        await game!.Loop.Until(() => !lessons.Value.IsTutorialPlaying);
        tell();
    }

    /// Shows a message about maintenance. It only contains the duration if that is at least half an hour.
    static void TellOfRepairs(MaintenanceSignal repairs) => CharacterAlertDialog.LoadMaintenanceDialog(repairs.hours is { } hours and > 0
        ? "General.Maintenance.Message.WithLength".Translate(("hours", hours))
        : "General.Maintenance.Message.WithoutLength".Translate());

    static void TellOfClipboard(SupportMailCopiedSignal mail)
        => CharacterAlertDialog.LoadCriticalErrorDialog(mail.address == ""
            ? "Loading.NobodyAnswers".Translate(("folder", VududuzAndroidUtils.FilesDirPath))
            : "Loading.MailCopied".Translate(("address", Markup.Literal(mail.address))), "General.Support".Translate());
}
