/*
 * Answers a PartySelectionSignal by showing the party selection with the view model from the
 * signal.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.PartySelection;

public sealed class PartySelectionUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<PartySelectionView, PartySelectionViewModel>(deps, PartySelectionScene.Name), IRoute<PartySelectionSignal>, IPriorityPreloadScreen
{
    public int PreloadOrder => 75;

    /// <summary>
    /// The view model is passed as payload and as state, because UpdatePayload doesn't replace the
    /// party of a screen that is already open, whereas LoadState does.
    /// </summary>
    public Task Open(PartySelectionSignal signal) => Show(signal.Payload, state: signal.Payload);
}
