using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Ratings;

public sealed class CharacterRatingsUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<CharacterRatingsScreenView, CharacterRatingsScreenView.State>(deps), IRoute<ShowCharacterRatingsScreenSignal>
{
    public override string SceneName => CharacterRatingsScene.Name;

    public Task Open(ShowCharacterRatingsScreenSignal signal) => Show(signal.state);
}
