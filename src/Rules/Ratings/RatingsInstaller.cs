/*
 * Registers the hero ratings services with the container, so that consumers of the backend and
 * deserved rating interfaces receive the implementations bound here.
 */
using Infrastructure.Cloud;
using Infrastructure.Wiring;

namespace Game.Ratings;

sealed class RatingsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IHeroRatingsBackendServices, HeroRatingsBackendServices>();
        services.BindAll<HeroRatingsDataManager>();
        services.Bind<HeroRatingsViewModel.Factory>();
        services.Bind<IDeservedHeroRatingProvider, DeservedHeroRatingProvider>();
    }
}
