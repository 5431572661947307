/*
 * Opens the screen of the pillars for its signal, which carries no data for it.
 */
using Game.Campaign;
using Game.QuickGo;
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Pillars;

public sealed class PillarsOfPowerUIController(UIControllerInjectedDependencies deps, IUnlockConditionsManager unlocks)
    : AbstractUIController<PillarsOfPowerView, VoidPayload>(deps, PillarsOfPowerScene.Name), IRoute<PillarsOfPowerOpenSignal>
{
    /// <summary>
    /// Before the feature is unlocked, the screen isn't allowed to load ahead of its use.
    /// </summary>
    public override bool IsPreloadAllowed => unlocks.IsUnlocked(UnlockItemType.PillarsOfPower);

    public Task Open(PillarsOfPowerOpenSignal signal) => Show(new VoidPayload());
}
