using Game.Empire.Builders;
using Game.Screens.Controllers;
using Infrastructure.Waiting;

namespace Game.Offers.Builders;

/// Offers a permanent builder when all others are busy, if such an offer is available.
public sealed class ExtraBuildersOfferScreen(UIControllerInjectedDependencies deps, IOffersManager offers)
    : AbstractUIController<ExtraBuildersOfferView, ExtraBuilderOfferRequest>(deps, ExtraBuildersOfferScene.Name), IExtraBuilderOffer
{
    public bool TryShow(Action? onBuilderPurchased)
    {
        if (offers.TryGetExtraBuilderOfferViewModel() is not { } offer) return false;
        Show(new ExtraBuilderOfferRequest(offer, onBuilderPurchased)).Forget();
        return true;
    }
}
