/*
 * Answers ShowMainArenaSignal by opening the requested tab in the RuzOri arena, whose scene and
 * unlock type it hands to the shared base class.
 */
using Game.Campaign;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Arena;

public sealed class RuzOriUIController(UIControllerInjectedDependencies deps, IUnlockConditionsManager unlocks, ISeasonalStatusDataManager season)
    : ArenaUIControllerBase(deps, ArenaScene.RuzOri, unlocks, season, UnlockItemType.RuzOriArena), IRoute<ShowMainArenaSignal>
{
    public Task Open(ShowMainArenaSignal signal) => ShowTab(signal.tab);
}
