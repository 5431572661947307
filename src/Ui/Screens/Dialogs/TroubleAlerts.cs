/*
 * Turns four signals from the project bus into dialogs, each opened directly by the handler that
 * receives the signal. Initialize makes the subscriptions, and only if there is a scene. The one
 * state kept between signals is whether a saving failure has already been shown.
 */
using Engine;
using Game.Maintenance;
using Game.Players.Messages;
using Game.Saves;
using Game.Support;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Screens.Dialogs;

/// Tells the player what the rules can only signal. Where they run without a scene, nobody is told.
sealed class TroubleAlerts(IProjectContextSignalBus signals, [Optional] Scene? game) : ListeningService
{
    /// <summary>
    /// Never reset: after the first dialog about saving, later failures stay silent for the
    /// lifetime of this object.
    /// </summary>
    bool hasToldOfDisk;

    public override void Initialize()
    {
        if (game is null) return;
        listening.To<SavingTroubleSignal>(signals, TellOfDisk);
        listening.To<ClientRestartRequiredSignal>(signals, AskForRestart);
        listening.To<MaintenanceSignal>(signals, TellOfRepairs);
        listening.To<SupportMailCopiedSignal>(signals, TellOfClipboard);
    }

    void TellOfDisk(SavingTroubleSignal signal)
    {
        // A signal without a refusal is ignored and leaves the flag unset, so a later one with a
        // refusal is still shown.
        if (signal.refusal is null || hasToldOfDisk) return;
        hasToldOfDisk = true;
        // Describe returns the title first, but the dialog takes the text first.
        var (title, text) = DiskTrouble.Describe(signal.refusal, VududuzAndroidUtils.FilesDirPath);
        CharacterAlertDialog.LoadCriticalErrorDialog(text, title);
    }

    /// What is over within half an hour is not counted in hours.
    static void TellOfRepairs(MaintenanceSignal repairs) => CharacterAlertDialog.LoadMaintenanceDialog(repairs.hours is { } hours and > 0
        ? "General.Maintenance.Message.WithLength".Translate(("hours", hours))
        : "General.Maintenance.Message.WithoutLength".Translate());

    static void TellOfClipboard(SupportMailCopiedSignal mail)
        => CharacterAlertDialog.LoadCriticalErrorDialog("Loading.MailCopied".Translate(("address", mail.address)), "General.Support".Translate());

    /// <summary>
    /// The parameter is only there to fit the subscription; the dialog is the same for each signal.
    /// </summary>
    void AskForRestart(ClientRestartRequiredSignal signal) => CharacterAlertDialog.LoadForceResetDialog();
}
