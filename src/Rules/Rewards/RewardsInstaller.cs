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
        services.BindInstance<IRewardsSorter>(RewardsSorter.Default);
        services.Bind<IRewardsMutator, RewardsMutator>();
        services.Bind<RewardPackDays>();
        services.Bind<IChanceRewardDataManager, ChanceRewardDataManager>();
        services.Bind<IProgressiveRewardsManager, ProgressiveRewardsManager>();
        BindGrants(services);
        BindWhatServersSend(services);
    }

    static void BindWhatServersSend(Container services)
    {
        services.Bind<SelectionMemory>();
        services.Bind<PersonalRewards>();
        services.Bind<IMapper, UnadjustedDTOToAdjustedRewardMapper>();
        services.Bind<IMapper, PlayerRewardSmartPersonalRewardsMapper>();
        services.Bind<IMapper, RewardTierDTOToRewardTierMapper>();
    }

    static void BindGrants(Container services)
    {
        services.Bind<RewardGrants>();
        services.Bind<RewardGrant, GoldGrant>();
        services.Bind<RewardGrant, DiamondGrant>();
        services.Bind<RewardGrant, ItemGrant>();
        services.Bind<RewardGrant, EnergyGrant>();
        services.Bind<RewardGrant, HeroGrant>();
        services.Bind<RewardGrant, ShardGrant>();
        services.Bind<RewardGrant, ChestGrant>();
        services.Bind<RewardGrant, PackGrant>();
        services.Bind<RewardGrant, XpBoostGrant>();
    }
}
