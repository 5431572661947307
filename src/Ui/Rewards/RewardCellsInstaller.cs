/*
 * Binds the shard calculator that RewardsPanel takes by injection, and the presenter of reward
 * details.
 */
using Game.Rewards.Looks;
using Infrastructure.Wiring;

namespace Game.Rewards;

sealed class RewardCellsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<RewardDetailsPresenter>();
        services.Bind<ShardProgressCalculator>();
    }
}
