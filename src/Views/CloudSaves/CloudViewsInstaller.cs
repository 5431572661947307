using Infrastructure.Wiring;

namespace Game.CloudSaves;

/// Installs the dialogs for cloud saves. They are available in the whole game, since they are needed before the kingdom is loaded.
sealed class CloudViewsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<CloudDialogs>();
        services.BindAll<CloudConflictDialogUIController>();
        services.BindAll<AccountSignInUIController>();
    }
}
