/*
 * Binds the shell's services; GameSceneManager is bound to its interface, the others as their own
 * classes.
 */
using Infrastructure.Wiring;

namespace Game.Shell;

sealed class ShellInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IGameSceneManager, GameSceneManager>();
        services.Bind<SceneSuspender>();
        services.Bind<CutsceneNavigator>();
        services.Bind<SaveOnQuit>();
        services.Bind<IdleMemoryCleaner>();
    }
}
