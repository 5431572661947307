using Infrastructure.Wiring;

namespace Game.Stages;

sealed class StagesInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<IMultiBattleManager, NoMultiBattles>();
}
