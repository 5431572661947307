/*
 * Registers the classes behind tower raids in the container, and ties TowerStructureManager to the
 * DefenseTower structure type, so that structures of this type are run by that manager.
 */
using Game.Empire.Structures;
using Game.Stages;
using Infrastructure.Wiring;

namespace Game.Empire.Raids;

sealed class RaidsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.BindStructureManager<TowerStructureManager>(EmpireStructureType.DefenseTower);
        services.Bind<TowerAttackOrchestrator>();
        services.Bind<ExpiredRaidResolver>();
        services.Bind<RaidBattleFactory>();
        services.BindAll<TowerAttackBattleSceneOutputHandler>();
        services.Bind<IBattleInfoAnalyticsExtractor, TowerAttackStageDataAnalyticsExtractor>();
    }
}
