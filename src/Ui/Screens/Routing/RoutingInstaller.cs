using Game.Installers;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Screens.Routing;

sealed class RoutingInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<MapScreensManager>();
}

sealed class HomeRoutesInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.Bind<RouteRegistrar>();
}

/// Passes the routes of the kingdom and of the whole game to the router.
sealed class RouteRegistrar(MapScreensManager router, Container services) : SignalListenerService
{
    public override void Initialize() => router.Follow([.. services.Get<IRoute[]>().Union(services.Parent?.Get<IRoute[]>() ?? [])], listening);
}
