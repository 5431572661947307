/*
 * Binds the factory for offer view models and the dependencies object that its constructor takes.
 */
using Infrastructure.Wiring;

namespace Game.Offers.Panels;

sealed class OfferPanelsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<OfferPanelDependencies>();
        services.Bind<IOfferPanelLayoutViewModelFactory, OfferPanelLayoutViewModelFactory>();
    }
}
