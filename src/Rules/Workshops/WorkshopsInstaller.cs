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
        services.Bind<TrainedExperience>();
        services.BindAll<TrainingGroundsManager>();

        services.Bind<WorkshopServices>();
        services.Bind<ForgeArtifactGenerator>();
        services.Bind<ForgeManager>();
        services.Bind<RecruitCenterManager>();
        services.Bind<DragonPitManager>();
        services.BindAll<WorkshopHouses>();
    }
}
