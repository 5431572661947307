/*
 * Binds the rating popup's coordinator and controller in the container when the installer runs.
 */
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.AppRating;

sealed class AppRatingInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<AskForAppRatingPopupCoordinator>();
        services.BindAll<AskForAppRatingPopupUIController>();
    }
}
