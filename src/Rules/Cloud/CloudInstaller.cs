/*
 * Binds the cloud services into the container: FirebaseManager builds on IBackendServices, which
 * in turn asks the state provider, the connection manager and the login diagnostics whether a call
 * can be made.
 */
using Infrastructure.Wiring;

namespace Game.Cloud;

/// Registers the services for the connection to the server. ICloud itself is registered by the program that runs the game.
public sealed class CloudInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<InternetConnectionManager>();
        // Nobody has to request the notifier, since it just reacts to an event, so it is created
        // without waiting for a request.
        services.BindAll<ConnectionLostNotifier>().NonLazy();
        services.BindAll<FirebaseStateProvider>();
        services.BindAll<FirebaseRemoteConfigManager>();
        // Read through the manager, so that a class can depend on these values alone.
        services.BindMethod(projectContainer => projectContainer.Get<IFirebaseRemoteConfigManager>().ABTests);
        services.BindMethod(projectContainer => projectContainer.Get<IFirebaseRemoteConfigManager>().SystemValues);
        services.Bind<LoginWaitDiagnostics>();
        services.Bind<IBackendServices, FirebaseBackendServices>();
        services.BindAll<FirebaseManager>();
        services.Bind<LoginPayloadBuilder>();
        services.Bind<IRandomSeedBackendServices, RandomSeedBackendServices>();
        services.Bind<IGlobalCharacterStatusesBackendService, GlobalCharacterStatusesBackendService>();
        services.Bind<ISeasonBackendServices, SeasonBackendServices>();
        services.Bind<PromoCodeRedeemer>();
    }
}
