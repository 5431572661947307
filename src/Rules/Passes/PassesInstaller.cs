/*
 * Registers the services of the passes: first those that all passes share, then a separate set for
 * each pass, which receives its PassType as an argument.
 */
using Game.Rewards.Grants;
using Infrastructure.Wiring;

namespace Game.Passes;

sealed class PassesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<RewardGranterBase, PassRewardGranter>();
        services.Bind<IPassManagerProvider, PassManagerProvider>();
        services.Bind<BattlePassPurchasePremiumSourceTracker>();
        services.Bind<BattlePassRewardsCollectionHandler>();
        // A pass that is missing from AllTypes gets no missions helper, manager or lifecycle
        // manager here.
        foreach (var pass in PassTypeExtensions.AllTypes)
        {
            services.Bind<PassMissionsHelper>().WithArguments(pass);
            services.BindAll<BattlePassManager>().WithArguments(pass);
            services.Bind<BattlePassLifecycleManager>().WithArguments(pass);
        }
    }
}
