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
        services.BindMethod<IExplorePresenter>(scene => scene.Get<ExploreMapScreen>().Show);
        services.BindMethod(scene => scene.Get<ExploreMapScreen>().Show.Visuals);
        services.BindMethod<IQuestCameraToggle>(scene => scene.Get<ExploreMapScreen>().CameraController);
        services.BindMethod(scene => new ExploreMapObject(scene.Get<IExploreOrchestrator>().CurrExploreInfo!.exploreZoneData,
            scene.Get<ExploreObjectDependencies>(), scene.Get<IExplorePresenter>()));
        services.Bind<CharacterStoryDialogViewModel>();
        services.Bind<ExploreEngine>();
        services.BindMethod(scene => new MissionStoryHandler(scene.Get<IPlayerSideQuestManager>(), scene.Get<CharacterStoryDialogViewModel>(),
            scene.Get<IProjectContextSignalBus>(), scene.Get<IExploreOrchestrator>())
        { IsInLand = true }).NonLazy();
    }
}
