using Infrastructure.Wiring;

namespace Game.CloudSaves;

/// Installed for the whole game, since the dialogs are needed before the kingdom is loaded.
sealed class CloudViewsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<CloudDialogs>();
        services.BindAll<CloudConflictDialogUIController>();
        services.BindAll<PlatformAccountUIController>();
    }
}
