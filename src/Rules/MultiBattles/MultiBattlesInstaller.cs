/*
 * Registers the manager of repeated battles under its interface, and its hero queue and settings
 * view model as themselves.
 */
using Game.Stages;
using Infrastructure.Wiring;

namespace Game.MultiBattles;

sealed class MultiBattlesInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IMultiBattleManager, MultiBattleManager>();
        services.Bind<MultiBattleHeroQueue>();
        services.Bind<MultiBattleSettingsViewModel>();
    }
}
