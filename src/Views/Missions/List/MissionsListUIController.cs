using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Missions.List;

/// Opens the quests above the current screen. TabIndex starts at 0; null selects the previous tab.
public sealed record ShowMissionsListSignal(int? TabIndex = null);

/// Opens the quest screen, also from the main tab bar.
public sealed class MissionsListUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<MissionsListView, ShowMissionsListSignal>(deps, MissionsListScene.Name),
        IMainTabPage, IPriorityPreloadScreen, IRoute<ShowMissionsListSignal>
{
    public override bool IsPreloadAllowedOnLowMemoryDevice => true;
    public int PreloadOrder => 10;
    public MainTabBarButtonType Tab => MainTabBarButtonType.Quests;

    protected override bool ShouldUnloadOnlyWhenGoingToBackground => true;

    public Task Open(ShowMissionsListSignal signal) => Show(signal);

    /// Opens the quest screen. The state is the index of a tab.
    public Task Open(object? state) => Show(new(state as int?), UIControllerShowMode.CloseAllScreensAndShow);
}
