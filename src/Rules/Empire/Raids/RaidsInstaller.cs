using Infrastructure.Wiring;

namespace Game.Empire.Raids;

sealed class RaidsInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<ITowerAttackOrchestrator, NoTowerAttacks>();
}
