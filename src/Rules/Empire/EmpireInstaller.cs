/*
 * Registers the empire's services in the container. EmpireInstaller binds the configuration, the
 * managers and their helpers for the project, while KingdomLifeInstaller binds the simulation for
 * the kingdom.
 */
using Game.Empire.Builders;
using Game.Empire.Catalogue;
using Game.Empire.Production;
using Game.Empire.Structures;
using Game.Installers;
using Game.Rewards.Grants;
using Infrastructure.Wiring;

namespace Game.Empire;

sealed class EmpireInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<IEmpireConfigProvider, EmpireConfigHolder>();
        services.BindAll<EmpireManager>();
        services.BindAll<EmpireBuildersManager>();
        services.BindAll<EmpireStructureAssignmentsManager>();
        // The factory gets the container itself, so it can resolve what a manager needs when the
        // manager is created.
        services.BindMethod(container => new EmpireStructureManagerFactory(container));
        services.Bind<StructureManagerDependencies>();
        services.Bind<EmpireProductionManager>();
        services.Bind<RewardGranterBase, BuilderGranter>();
        services.Bind<ConstructionSpeedupItemService>();
        services.Bind<ConstructionAdvisor>();
        services.Bind<IStructureRequirementGetHandler, StructureRequirementGetHandler>();
    }
}

public sealed class KingdomLifeInstaller : KingdomInstaller
{
    // The kingdom's simulation is initialized first, so that other services find the castle built and the production during the player's absence credited.
    public override void Install(Container services) => services.Bind<KingdomSimulation>().WithOrder(0);
}
