/*
 * Binds the services of the screen system by type, so that the container creates them with their
 * dependencies; the weight database is the exception, being created here and bound as a finished
 * instance.
 */
using Game.Screens.Cache;
using Game.Screens.Controllers;
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Screens;

sealed class ScreensInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IScreensStackManager, ScreensStackManager>();
        services.Bind<ScreenKeyboardHandler>();
        services.Bind<IScreenLoader, ScreenLoader>();
        services.Bind<UIControllerInjectedDependencies>();
        services.BindInstance<IScreenWeightDatabase>(new ScreenWeightDatabase());
        services.Bind<IScreenCacheManager, ScreenCacheManager>();
        services.Bind<ILowMemoryHandler, LowMemoryHandler>();
    }
}
