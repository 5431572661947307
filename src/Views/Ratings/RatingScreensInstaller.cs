/*
 * Registers the controller of the character ratings screen and ties the hero rating dialog's scene
 * to its signal, which is also its payload.
 */
using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Ratings;

sealed class RatingScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<CharacterRatingsUIController>();
        services.BindScreen<HeroRatingDialogView, ShowHeroRatingsDialogSignal, ShowHeroRatingsDialogSignal>(HeroRatingDialogScene.Name, signal => signal);
    }
}
