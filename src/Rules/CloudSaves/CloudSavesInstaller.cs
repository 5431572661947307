/*
 * Registers the services for cloud saves: storage, comparison at startup, uploads, account linking
 * and conflicts.
 */
using Game.CloudSaves.Linking;
using Infrastructure.Wiring;

namespace Game.CloudSaves;

public sealed class CloudSavesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IFirebaseStorageManager, FirebaseStorageManager>();
        services.Bind<LastSyncedSaveStore>();
        services.Bind<StartupCloudSaveSync>();
        // Registering the uploader doesn't let it upload yet: it skips with SavingDisabled until
        // its IsOpen is set to true.
        services.BindAll<CloudUploader>();

        services.BindAll<SaveOwnerRecorder>();
        services.BindAll<RestoredSaveGuard>();
        services.Bind<CloudAccountLinker>();
        services.BindAll<CloudLinkProvider>();
        services.Bind<CloudConflictManager>();
        services.BindAll<CloudConnectionViewModel>();
        services.Bind<CloudConflictViewModel>();
        services.Bind<ICloudSocialNameSetter, CloudSocialNameSetter>();
    }
}
