using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Ratings;

sealed class RatingScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<CharacterRatingsUIController>();
        services.BindAll<HeroRatingDialogUIController>();
    }
}
