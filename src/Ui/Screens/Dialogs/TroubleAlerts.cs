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
    bool hasToldOfDisk;

    public void Initialize()
    {
        if (game is null) return;
        signals.Subscribe<SavingTroubleSignal>(ShowDeviceStorageFullDialog);
        signals.Subscribe<ClientRestartRequiredSignal>(AskForRestart);
    }

    public void Dispose()
    {
        signals.TryUnsubscribe<SavingTroubleSignal>(ShowDeviceStorageFullDialog);
        signals.TryUnsubscribe<ClientRestartRequiredSignal>(AskForRestart);
    }

    void ShowDeviceStorageFullDialog(SavingTroubleSignal signal)
    {
        if (!signal.isDiskRefusing || hasToldOfDisk) return;
        hasToldOfDisk = true;
        CharacterAlertDialog.LoadCriticalErrorDialog("General.DeviceStorageFull.Message".Translate(), "General.DeviceStorageFull.Title".Translate());
    }

    void AskForRestart(ClientRestartRequiredSignal signal) => CharacterAlertDialog.LoadForceResetDialog();
}
