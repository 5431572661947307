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

/// Passes all routes of the kingdom and of the whole game to the router. A route opens the screen that a signal requests.
sealed class RouteRegistrar(MapScreensManager router, Container services) : SignalListenerBase
{
    public override void Initialize() => router.Follow([.. services.Get<IRoute[]>().Union(services.Parent?.Get<IRoute[]>() ?? [])], listening);
}
