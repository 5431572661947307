/*
 * Ties the training grounds view to its scene and allows preloading only while the unlock manager
 * reports the training grounds as unlocked.
 */
using Game.Campaign;
using Game.Screens.Controllers;

namespace Game.Workshops.TrainingGrounds;

public sealed class TrainingGroundsUIController(UIControllerInjectedDependencies deps, IUnlockConditionsManager unlocks)
    : AbstractUIController<TrainingGroundsScreenView, VoidPayload>(deps, TrainingGroundsScene.Name)
{
    public override bool IsPreloadAllowed => unlocks.IsUnlocked(UnlockItemType.TrainingGrounds);
}
