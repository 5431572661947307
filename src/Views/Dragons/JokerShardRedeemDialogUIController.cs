/*
 * Ties the redeem dialog's view to its scene name, with an empty payload.
 */
using Game.Screens.Controllers;

namespace Game.Dragons;

public sealed class JokerShardRedeemDialogUIController(UIControllerInjectedDependencies deps)
    : UIController<JokerShardRedeemDialogView, VoidPayload>(deps, JokerShardRedeemDialogView.SceneName);
