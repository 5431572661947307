/*
 * Gives arena controllers a common ShowTab, which opens ArenaScreen in the scene whose name the
 * subclass passes to the constructor, and allows preloading only once the arena's item is
 * unlocked.
 */
using Game.Campaign;
using Game.Heroes.Card;
using Game.PartySelection;
using Game.Screens.Controllers;
using static Game.Arena.IRuzOriUIController;

namespace Game.Arena;

public abstract class ArenaUIControllerBase(UIControllerInjectedDependencies deps, string sceneName,
    IUnlockConditionsManager unlocks, ISeasonalStatusDataManager season, UnlockItemType unlockItem)
    : AbstractUIController<ArenaScreen, VoidPayload>(deps, sceneName)
{
    public override bool IsPreloadAllowed => unlocks.IsUnlocked(unlockItem);
    protected override bool ShouldReleaseUnusedScreens => true;
    protected override IReadOnlyList<string> DependenciesToPreload => [PartySelectionScene.Name, HeroCardScene.Name];

    protected Task ShowTab(TabType? tab)
    {
        season.RefreshIfStale();
        // Null selects the attack tab, so callers needn't choose one.
        return Show(default, UIControllerShowMode.CloseAllScreensAndShow, state: tab ?? TabType.Attack);
    }
}
