using Infrastructure.Wiring;

namespace Game.Ads;

sealed class AdsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IAdsManager, NoAds>();
}
