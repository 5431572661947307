/*
 * Binds the ScenesPreloader for the kingdom and passes it the preloadable screens that have a
 * priority, lowest PreloadOrder first, which is the order they are loaded in.
 */
using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Shell.Loading;

sealed class PreloadInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindMethod(container => container.Create<ScenesPreloader>(MostUsedScreens(container)));

    static List<IPreloadableScreen> MostUsedScreens(Container services) =>
        [.. services.Get<ILowMemoryHandler>().PreloadableScreens.OfType<IPriorityPreloadScreen>().OrderBy(screen => screen.PreloadOrder)];
}
