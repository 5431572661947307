using Infrastructure.Mapping;
using Infrastructure.Wiring;

namespace Game.Offers;

sealed class OffersInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<PurchasedLocalOffers>();
        services.Bind<IMapper, PackBuilderDataDTOToPackBuilderDataMapper>();
    }
}
