using Infrastructure.Mapping;
using Infrastructure.Wiring;

namespace Game.Offers;

sealed class OffersInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<PurchasedLocalOffers>();
        services.Bind<OffersUnlockConditions>();
        services.Bind<OfferConditions>();
        services.Bind<OfferTemplatesManager>();
        services.Bind<LocalOffers>();
        services.Bind<BackendOffers>();
        services.Bind<IMapper, PackBuilderDataDTOToPackBuilderDataMapper>();
    }
}
