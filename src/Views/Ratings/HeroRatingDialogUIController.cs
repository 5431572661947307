/*
 * Opens the rating dialog and gives the view the whole signal, since it also carries the callback
 * for the chosen stars.
 */
using Game.Screens.Controllers;
using Game.Screens.Routing;

namespace Game.Ratings;

public sealed class HeroRatingDialogUIController(UIControllerInjectedDependencies deps)
    : AbstractUIController<HeroRatingDialogView, ShowHeroRatingsDialogSignal>(deps), IRoute<ShowHeroRatingsDialogSignal>
{
    public override string SceneName => HeroRatingDialogScene.Name;

    public Task Open(ShowHeroRatingsDialogSignal signal) => Show(signal);
}
