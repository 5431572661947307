using Game.Installers;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Wiring;

namespace Game.Ratings;

public sealed class CharacterRatingsUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<CharacterRatingsScreenView, CharacterRatingsScreenView.State>(deps), IRoute<ShowCharacterRatingsScreenSignal>
{
    public override string SceneName => CharacterRatingsScene.Name;

    public Task Open(ShowCharacterRatingsScreenSignal signal) => Show(signal.state);
}

public sealed class HeroRatingDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<HeroRatingDialogView, ShowHeroRatingsDialogSignal>(deps), IRoute<ShowHeroRatingsDialogSignal>
{
    public override string SceneName => HeroRatingDialogScene.Name;

    public Task Open(ShowHeroRatingsDialogSignal signal) => Show(signal);
}

sealed class RatingScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<CharacterRatingsUIController>();
        services.BindAll<HeroRatingDialogUIController>();
    }
}
