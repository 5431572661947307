/*
 * Opens the heroes screen as a page of the main tab bar, closing all other screens and handing
 * over a saved state if there is one. It names the scene of the hero card as a dependency to
 * preload, since cards are opened from this screen.
 */
using Game.Heroes.Card;
using Game.Screens;
using Game.Screens.Controllers;

namespace Game.Heroes.Army;

public sealed class HeroesScreenUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<HeroesScreen, VoidPayload>(deps, HeroesScene.Name), IMainTabPage, IPriorityPreloadScreen
{
    public int PreloadOrder => 35;
    public MainTabBarButtonType Tab => MainTabBarButtonType.Heroes;

    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;
    protected override IReadOnlyList<string> DependenciesToPreload => [HeroCardScene.Name];

    public Task Open(object? state) => Show(new(), UIControllerShowMode.CloseAllScreensAndShow, state);
}
