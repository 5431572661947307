/*
 * Opens the altars view in its dragon scene, translating the dragon signal into an AltarOpenSignal
 * that sorts by rarity. Preloading is held back until dragons are unlocked.
 */
using Game.Campaign;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Altars;

public sealed class DragonAltarsUIController(UIControllerInjectedDependencies deps, IUnlockConditionsManager unlocks)
    : AbstractUIController<AltarsView, VoidPayload>(deps, AltarsScene.DragonsName), IRoute<DragonAltarOpenSignal>
{
    public override bool IsPreloadAllowed => unlocks.IsUnlocked(UnlockItemType.Dragons);
    protected override IReadOnlyList<string> DependenciesToPreload => [SacrificeCompletePopupScene.Name];

    public Task Open(DragonAltarOpenSignal signal) =>
        Show(new(), state: new AltarOpenSignal(signal.altarType, signal.targetCharacter, shouldSortByRarity: true));
    /// <summary>
    /// Does nothing while there is no view.
    /// </summary>
    public void Hide() => view?.CloseIfShowing();
}
