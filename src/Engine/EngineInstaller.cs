using Infrastructure.Wiring;

namespace Engine;

sealed class EngineInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<Scenes>();
        services.Bind<ISceneServiceLocator, SceneServiceLocator>();
    }
}
