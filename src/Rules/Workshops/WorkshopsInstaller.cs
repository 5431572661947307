/*
 * Registers the training grounds and the workshops in the project's container. WorkshopRegistry
 * takes the three workshop managers in its constructor, so a new workshop needs a binding here and
 * a place there.
 */
using Game.Workshops.DragonPit;
using Game.Workshops.Forge;
using Game.Workshops.RecruitCenter;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Wiring;

namespace Game.Workshops;

sealed class WorkshopsInstaller : ProjectInstaller
{
    public override void Install(Container services)
    {
        services.Bind<TrainingExperienceCalculator>();
        services.BindAll<TrainingGroundsManager>();

        services.Bind<WorkshopDependencies>();
        services.Bind<ForgeArtifactGenerator>();
        services.Bind<ForgeManager>();
        services.Bind<RecruitCenterManager>();
        services.Bind<DragonPitManager>();
        services.BindAll<WorkshopRegistry>();
    }
}
