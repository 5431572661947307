/*
 * Turns four signals from the project bus into dialogs for the player. Initialize subscribes the
 * handlers; the alerts about saving, restart and maintenance then pass through TellOutsideLessons,
 * which opens the dialog at once or waits on the scene's loop until the tutorial has ended. The
 * saving alert is shown for the first reported refusal only.
 */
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

/// Tells the player what the rules can only signal. Where they run without a scene, nobody is told.
sealed class SystemAlertPresenter(Lazy<ITutorialService> lessons, IProjectContextSignalBus signals, [Optional] Scene? game) : SignalListenerService
{
    /// <summary>
    /// Never reset, so repeated saving failures open one dialog in the lifetime of this presenter.
    /// </summary>
    bool hasToldOfDisk;

    public override void Initialize()
    {
        // Nothing is subscribed without a scene, which is why TellAfterLesson can rely on `game`
        // not being null.
        if (game is null) return;
        listening.To<SavingTroubleSignal>(signals, TellOfDisk);
        listening.To<ClientRestartRequiredSignal>(signals, _ => TellOutsideLessons(() => CharacterAlertDialog.LoadForceResetDialog()));
        listening.To<MaintenanceSignal>(signals, repairs => TellOutsideLessons(() => TellOfRepairs(repairs)));
        listening.To<SupportMailCopiedSignal>(signals, TellOfClipboard);
    }

    void TellOfDisk(SavingTroubleSignal signal)
    {
        // A signal without a refusal returns before the flag is set, so it doesn't use up the
        // single message.
        if (signal.refusal is null || hasToldOfDisk) return;
        // Set before the possible wait, otherwise a second signal during the same tutorial would
        // queue a second dialog.
        hasToldOfDisk = true;
        var (title, text) = DiskErrorTexts.Describe(signal.refusal, VududuzAndroidUtils.FilesDirPath);
        TellOutsideLessons(() => CharacterAlertDialog.LoadCriticalErrorDialog(text, title));
    }

    /// A lesson lets no such dialog open, and each of them comes only once.
    void TellOutsideLessons(Action tell)
    {
        if (lessons.Value.IsTutorialPlaying) TellAfterLesson(tell).Forget();
        else tell();
    }

    async Task TellAfterLesson(Action tell)
    {
        // Each delayed alert waits by itself, so several can become due when the same tutorial
        // ends.
        await game!.Loop.Until(() => !lessons.Value.IsTutorialPlaying);
        tell();
    }

    /// What is over within half an hour is not counted in hours.
    static void TellOfRepairs(MaintenanceSignal repairs) => CharacterAlertDialog.LoadMaintenanceDialog(repairs.hours is { } hours and > 0
        ? "General.Maintenance.Message.WithLength".Translate(("hours", hours))
        : "General.Maintenance.Message.WithoutLength".Translate());

    /// <summary>
    /// With an empty address, the message names the files folder instead of the address.
    /// </summary>
    static void TellOfClipboard(SupportMailCopiedSignal mail)
        => CharacterAlertDialog.LoadCriticalErrorDialog(mail.address == ""
            ? "Loading.NobodyAnswers".Translate(("folder", VududuzAndroidUtils.FilesDirPath))
            : "Loading.MailCopied".Translate(("address", Markup.Literal(mail.address))), "General.Support".Translate());
}
