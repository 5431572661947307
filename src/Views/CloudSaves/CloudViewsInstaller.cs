using Infrastructure.Wiring;

namespace Game.CloudSaves;

/// The start needs them as well as the kingdom.
sealed class CloudViewsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<CloudDialogs>();
        services.BindAll<CloudConflictDialogUIController>();
        services.BindAll<PlatformAccountUIController>();
    }
}
