/*
 * Shows the ratings screen for a ShowCharacterRatingsScreenSignal, handing the view only the state
 * that the signal carries.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Ratings;

public sealed class CharacterRatingsUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<CharacterRatingsScreenView, CharacterRatingsScreenView.State>(deps, CharacterRatingsScene.Name),
        IRoute<ShowCharacterRatingsScreenSignal>
{
    public Task Open(ShowCharacterRatingsScreenSignal signal) => Show(signal.state);
}
