/*
 * Binds SceneNavigationService with BindAll rather than to one named interface.
 */
using Infrastructure.Wiring;

namespace Game.Shell.Navigation;

sealed class NavigationInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.BindAll<SceneNavigationService>();
}
