/*
 * Answers ShowTowersArenaSignal by opening the requested tab of the towers arena; the base class
 * receives the matching scene and unlock type and does the rest.
 */
using Game.Campaign;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Arena;

public sealed class TowersArenaUIController(UIControllerInjectedDependencies deps, IUnlockConditionsManager unlocks, ISeasonalStatusDataManager season)
    : ArenaUIControllerBase(deps, ArenaScene.TowersArena, unlocks, season, UnlockItemType.TowersArena), IRoute<ShowTowersArenaSignal>
{
    public Task Open(ShowTowersArenaSignal signal) => ShowTab(signal.tab);
}
