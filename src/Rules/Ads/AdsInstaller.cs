/*
 * Registers the ads code with the container, binding the ads service and the store of pending
 * rewards to their interfaces, so that their users don't depend on the concrete classes.
 */
using Game.Ads.Log;
using Game.Ads.Recovery;
using Game.Ads.Service;
using Game.Ads.Stage;
using Infrastructure.Wiring;

namespace Game.Ads;

sealed class AdsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IAdsService, BuiltInAdsService>();
        services.Bind<MaxRewardedAdBridge>();
        services.BindAll<RecentAdsLogger>();
        services.Bind<IPendingAdRewardStore, PendingAdRewardStore>();
        services.Bind<DisplayedAdRewards>();
        services.BindAll<AdsManager>();
        services.Bind<DoubleRewards>();
        services.BindAll<PendingAdRewardRecovery>().NonLazy();
    }
}
