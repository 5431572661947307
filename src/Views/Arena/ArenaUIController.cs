/*
 * Opens the two arena screens on request. RuzOriUIController and TowersArenaUIController each
 * supply a scene name, an unlock condition and the signal they accept as a route, and their Open
 * methods pass the requested tab to the shared ShowTab. WayToArena needs no reference to either,
 * as it only fires ShowRuzOriSignal, the signal RuzOriUIController takes, on the project-wide bus.
 */
using Game.Campaign;
using Game.Heroes.Card;
using Game.PartySelection;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Signals;
using static Game.Arena.IRuzOriUIController;

namespace Game.Arena;

public abstract class ArenaUIController(UIControllerInjectedDependencies deps, IUnlockConditionsManager unlocks, ISeasonalStatusDataManager season, UnlockItemType unlockItem)
    : AbstractUIController<ArenaScreen, VoidPayload>(deps)
{
    /// <summary>
    /// Spares players who haven't unlocked this arena the cost of preloading its scene.
    /// </summary>
    public override bool IsPreloadAllowed => unlocks.IsUnlocked(unlockItem);
    protected override bool ShouldReleaseUnusedScreens => true;
    protected override IReadOnlyList<string> DependenciesToPreload => [PartySelectionScene.Name, HeroCardScene.Name];

    protected Task ShowTab(TabType? tab)
    {
        // Must come before Show, so that the refresh of stale seasonal statuses has begun when the
        // screen opens.
        season.RefreshIfStale();
        // A signal without a tab leads to the attack tab.
        return Show(default, UIControllerShowMode.CloseAllScreensAndShow, state: tab ?? TabType.Attack);
    }
}

public sealed class RuzOriUIController(UIControllerInjectedDependencies deps, IUnlockConditionsManager unlocks, ISeasonalStatusDataManager season)
    : ArenaUIController(deps, unlocks, season, UnlockItemType.RuzOriArena), IRoute<ShowRuzOriSignal>
{
    public override string SceneName => ArenaScene.RuzOri;
    public Task Open(ShowRuzOriSignal signal) => ShowTab(signal.tab);
}

public sealed class TowersArenaUIController(UIControllerInjectedDependencies deps, IUnlockConditionsManager unlocks, ISeasonalStatusDataManager season)
    : ArenaUIController(deps, unlocks, season, UnlockItemType.TowersArena), IRoute<ShowTowersArenaSignal>
{
    public override string SceneName => ArenaScene.TowersArena;
    public Task Open(ShowTowersArenaSignal signal) => ShowTab(signal.tab);
}

/// From anywhere, also from where the kingdom's screens aren't known.
sealed class WayToArena(IProjectContextSignalBus signals) : IRuzOriUIController
{
    public void ShowWithTarget(TabType? tab) => signals.TryFire(new ShowRuzOriSignal(tab));
}
