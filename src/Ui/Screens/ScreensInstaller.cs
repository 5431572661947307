using Game.Screens.Cache;
using Game.Screens.Controllers;
using Game.Shell;
using Infrastructure.Wiring;

namespace Game.Screens;

sealed class ScreensInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IScreensStackManager, ScreensStackManager>().At(90);
        services.Bind<IScreenLoader, ScreenLoader>().At(167);
        services.Bind<UIControllerInjectedDependencies>();
        services.BindInstance<IScreenWeightDatabase>(new ScreenWeightDatabase());
        services.Bind<IScreenCacheManager, ScreenCacheManager>().At(281);
        services.Bind<ILowMemoryHandler, LowMemoryHandler>();
    }
}
