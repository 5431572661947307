using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Missions.List;

/// Opens the board above whatever is open, where the tower of the wall closes all else first. Tabs count from 0; without one, it is that of the last time.
public sealed record ShowMissionsListSignal(int? TabIndex = null);

/// The board behind the fourth tower of the wall.
public sealed class MissionsListUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<MissionsListView, ShowMissionsListSignal>(deps), IMainTabPage, IPriorityPreloadScreen, IRoute<ShowMissionsListSignal>
{
    public override string SceneName => MissionsListScene.Name;
    public override bool IsPreloadAllowedOnLowMemoryDevice => true;
    public int PreloadOrder => 10;
    public MainTabBarButtonType Tab => MainTabBarButtonType.Quests;

    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;

    public Task Open(ShowMissionsListSignal signal) => Show(signal);

    /// The state is the index of a tab.
    public Task Open(object? state) => Show(new(state as int?), UIControllerShowMode.CloseAllScreensAndShow);
}
