using Game.Screens;
using Game.Screens.Controllers;

namespace Game.Missions.List;

/// The board behind the fourth tower of the wall.
public sealed class MissionsListUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<MissionsListView, VoidPayload>(deps), IMainTabPage, IMostUsedScreen
{
    public override string SceneName => MissionsListScene.Name;
    public override bool IsPreloadAllowedOnLowMemoryDevice => true;
    public int PreloadPlace => 10;
    public MainTabBarButtonType Tab => MainTabBarButtonType.Quests;

    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;

    /// The state is the tab to open, counted from 0.
    public Task Open(object? state) => Show(new(), UIControllerShowMode.CloseAllScreensAndShow, state);
}
