using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Offers;

sealed class OfferScreensInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<RewardPacksCalendarScreenUIController>();
}
