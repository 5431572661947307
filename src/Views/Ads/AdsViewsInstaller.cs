/*
 * Makes PuppetPlayPresenter the IAdPresenter that the container hands out.
 */
using Game.Ads.Stage;
using Infrastructure.Wiring;

namespace Game.Ads;

sealed class AdsViewsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IAdPresenter, PuppetPlayPresenter>();
}
