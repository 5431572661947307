/*
 * Registers the services for rewards with the container. Install binds the general services itself
 * and then calls BindGrants and BindServerRewards, both without any condition. It only declares
 * bindings, so a new granter or mapper has to be added here to be known to the container.
 */
using Game.Rewards.Chances;
using Game.Rewards.Grants;
using Game.Rewards.Personalized;
using Game.Rewards.Progressive;
using Infrastructure.Mapping;
using Infrastructure.Wiring;

namespace Game.Rewards;

sealed class RewardsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IRewardDataContainer, RewardDataContainer>();
        // Binds the existing shared instance, so injected sorters and code that uses
        // RewardsSorter.Default get the same object.
        services.BindInstance<IRewardsSorter>(RewardsSorter.Default);
        services.Bind<IRewardsMutator, RewardsMutator>();
        services.Bind<DailyRewardPackCollector>();
        services.Bind<IChanceRewardDataManager, ChanceRewardDataManager>();
        services.Bind<IProgressiveRewardsManager, ProgressiveRewardsManager>();
        BindGrants(services);
        BindServerRewards(services);
    }

    static void BindServerRewards(Container services)
    {
        services.Bind<RewardSelectionHistory>();
        services.Bind<PersonalizedRewardSelector>();
        services.Bind<IMapper, UnadjustedDTOToAdjustedRewardMapper>();
        services.Bind<IMapper, PlayerRewardSmartPersonalRewardsMapper>();
        services.Bind<IMapper, RewardTierDTOToRewardTierMapper>();
    }

    /// <summary>
    /// The granters are all bound under RewardGranterBase, so they can be requested by their common
    /// base type, without naming each class.
    /// </summary>
    static void BindGrants(Container services)
    {
        services.Bind<RewardGranterRegistry>();
        services.Bind<RewardGranterBase, GoldGranter>();
        services.Bind<RewardGranterBase, DiamondGranter>();
        services.Bind<RewardGranterBase, ItemGranter>();
        services.Bind<RewardGranterBase, EnergyGranter>();
        services.Bind<RewardGranterBase, HeroGranter>();
        services.Bind<RewardGranterBase, ShardGranter>();
        services.Bind<RewardGranterBase, ChestGranter>();
        services.Bind<RewardGranterBase, DailyPackGranter>();
        services.Bind<RewardGranterBase, XpBoostGranter>();
    }
}
