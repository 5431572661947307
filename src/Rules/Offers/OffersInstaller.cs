/*
 * Registers the services for offers with the container, the popup coordinator in a
 * KingdomInstaller and the rest in a ProjectInstaller.
 */
using Game.Installers;
using Game.Offers.Online;
using Game.Offers.Panels;
using Infrastructure.Cloud;
using Infrastructure.Mapping;
using Infrastructure.Wiring;

namespace Game.Offers;

sealed class OffersInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<PurchasedLocalOffers>();
        services.Bind<OffersUnlockConditions>();
        services.Bind<OfferConditionEvaluator>();
        services.Bind<OfferTemplatesManager>();
        services.Bind<LocalOffers>();
        services.Bind<BackendOfferService>();
        services.BindAll<OffersManager>();
        services.BindAll<OfferGiftsManager>();
        services.Bind<PromotedOfferSelector>();
        // Bound by its interface, so that users of IOnlineOfferGenerator don't depend on the class
        // that calculates the offers.
        services.Bind<IOnlineOfferGenerator, OnlineOfferGenerator>();
        services.Bind<IMapper, PackBuilderDataDTOToPackBuilderDataMapper>();
    }
}

/// <summary>
/// Separate from the installer above because the coordinator is registered with the kingdom's
/// services instead of the project's.
/// </summary>
sealed class OfferPopupsInstaller : KingdomInstaller
{
    public override void Install(Container services) => services.BindAll<OfferPopupCoordinator>();
}
