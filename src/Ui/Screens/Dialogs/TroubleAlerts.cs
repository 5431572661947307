using Engine;
using Game.Players.Messages;
using Game.Saves;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Screens.Dialogs;

/// Tells the player what the rules can only signal. Where they run without a scene, nobody is told.
sealed class TroubleAlerts(IProjectContextSignalBus signals, [Optional] Scene? game) : IInitializable, IDisposable
{
    readonly Listening listening = new();
    bool hasToldOfDisk;

    public void Initialize()
    {
        if (game is null) return;
        listening.To<SavingTroubleSignal>(signals, ShowDeviceStorageFullDialog);
        listening.To<ClientRestartRequiredSignal>(signals, AskForRestart);
    }

    public void Dispose() => listening.Dispose();

    void ShowDeviceStorageFullDialog(SavingTroubleSignal signal)
    {
        if (!signal.isDiskRefusing || hasToldOfDisk) return;
        hasToldOfDisk = true;
        CharacterAlertDialog.LoadCriticalErrorDialog("General.DeviceStorageFull.Message".Translate(), "General.DeviceStorageFull.Title".Translate());
    }

    void AskForRestart(ClientRestartRequiredSignal signal) => CharacterAlertDialog.LoadForceResetDialog();
}
