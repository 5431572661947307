/*
 * Registers the mini events' services at two levels: the controller, the game mode entry, the
 * source for the "get more" dialog and the home buttons with the kingdom, and the view models used
 * on the screen itself with its own scene.
 */
using Game.Dungeons.Levels;
using Game.GetMore;
using Game.Home;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.MiniEvents;

sealed class MiniEventScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<MiniEventUIController>();
        services.BindAll<SeasonalBossPlayModesListItemViewModel>();
        services.Bind<IGetMoreSource, MiniEventsGetMoreSource>();
        services.Bind<IHomeHudPart, MiniEventsBubbleContainerView.Part>();
    }
}

sealed class MiniEventSceneInstaller() : SceneInstaller(MiniEventScene.Name)
{
    public override void Install(Container services)
    {
        services.Bind<MiniEventScreenViewModel>();
        services.BindAll<RovuvodeScrollableLevelsListViewModel>();
        services.BindAll<RovuvodeDifficultyPickerViewModel>();
    }
}
