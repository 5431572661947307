using Game.Rewards.Grants;
using Infrastructure.Wiring;

namespace Game.Empire;

sealed class EmpireInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<RewardGrant, BuilderGrant>();
        services.Bind<IEmpireManager, NoEmpire>();
    }
}
