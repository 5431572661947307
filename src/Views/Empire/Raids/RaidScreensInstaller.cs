/*
 * Registers the raid classes with the container: the tower's view model, the button on the home
 * screen, the stage dialog's factory and the raid checker.
 */
using Game.Empire.Buildings;
using Game.Home;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Empire.Raids;

sealed class RaidScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindStructureViewModel<TowerStructureViewModel>(EmpireStructureType.DefenseTower);
        services.Bind<IHomeHudPart, TowerAttackView.Part>();
        services.Bind<TowerAttackStageInfoViewModel.Factory>();
        services.BindAll<NewRaidChecker>();
    }
}
