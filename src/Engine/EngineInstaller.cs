/*
 * Registers the engine's services in the container, with both update managers built by methods
 * that add them to the scene's root.
 */
using Engine.Input;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Engine;

sealed class EngineInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<Scenes>();
        services.Alias<IFrameScheduler, FrameLoop>();
        // The lambda looks up Scene when it is called, not during Install, so Scene must be
        // resolvable by then.
        services.BindMethod<IUpdateManager<IManagedUpdatable>>(container => container.Get<Scene>().Root.Add(new UpdateManager()));
        services.BindMethod<IUpdateManager<IManagedLateUpdatable>>(container => container.Get<Scene>().Root.Add(new LateUpdateManager()));
        services.Bind<ISceneServiceLocator, SceneServiceLocator>();
        services.Bind<IEventSystemUtil, EventSystemUtil>();
    }
}
