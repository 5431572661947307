/*
 * Makes the parts of the built exploration scene available for injection. The presenter, visuals
 * and camera toggle are fetched from the ExploreMapScreen that ExploreScene.Build returns, so they
 * are the same objects as on screen.
 */
using Game.Missions;
using Game.Missions.Bar;
using Game.Shell;
using Game.Widgets.Stories;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Explore;

sealed class ExploreSceneInstaller() : SceneInstaller(IGameSceneManager.EXPLORE_SCENE)
{
    public override void Install(Container services)
    {
        services.BindMethod<IExplorePresenter>(sceneContainer => sceneContainer.Get<ExploreMapScreen>().Show);
        services.BindMethod(sceneContainer => sceneContainer.Get<ExploreMapScreen>().Show.Visuals);
        services.BindMethod<IQuestCameraToggle>(sceneContainer => sceneContainer.Get<ExploreMapScreen>().CameraController);
        // Needs CurrExploreInfo, which StartExplore sets before it loads this scene.
        services.BindMethod(sceneContainer => new ExploreMapObject(sceneContainer.Get<IExploreOrchestrator>().CurrExploreInfo!.exploreZoneData,
            sceneContainer.Get<ExploreObjectDependencies>(), sceneContainer.Get<IExplorePresenter>()));
        services.Bind<CharacterStoryDialogViewModel>();
        services.Bind<ExploreEngine>();
        // NonLazy creates the handler with the scene, without waiting for a class that requests
        // it.
        services.BindMethod(sceneContainer => new MissionStoryHandler(sceneContainer.Get<IPlayerSideQuestManager>(),
            sceneContainer.Get<CharacterStoryDialogViewModel>(), sceneContainer.Get<IProjectContextSignalBus>(), sceneContainer.Get<IExploreOrchestrator>())
        { IsInLand = true }).NonLazy();
    }
}
