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
        services.BindMethod(container => new EmpireStructureManagerFactory(container));
        services.Bind<StructureManagerDependencies>();
        services.Bind<EmpireProductionManager>();
        services.Bind<RewardGrant, BuilderGrant>();
        services.Bind<ConstructionSpeedups>();
        services.Bind<BuilderAdvice>();
        services.Bind<IStructureRequirementGetHandler, StructureRequirementGetHandler>();
    }
}

public sealed class KingdomLifeInstaller : KingdomInstaller
{
    // Whatever else starts with the kingdom finds the castle standing and the night's work paid.
    public override void Install(Container services) => services.Bind<KingdomLife>().At(0);
}
