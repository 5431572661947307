using Game.Rewards.Grants;
using Infrastructure.Wiring;

namespace Game.Passes;

sealed class PassesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<RewardGrant, PassGrant>();
        services.Bind<IPassManagerProvider, NoPasses>();
    }
}
