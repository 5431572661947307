using Infrastructure.Wiring;

namespace Game.Shell;

sealed class ShellInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IGameSceneManager, GameSceneManager>();
        services.Bind<SleepingScenes>();
        services.Bind<CutsceneFlow>();
        services.Bind<SaveOnQuit>();
        services.Bind<QuietMoments>();
    }
}
