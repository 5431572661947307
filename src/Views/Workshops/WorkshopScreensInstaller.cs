using Game.Empire;
using Game.Empire.Buildings;
using Game.GetMore;
using Game.Installers;
using Game.Screens.Controllers;
using Game.Workshops.Jobs;
using Game.Workshops.TrainingGrounds;
using Infrastructure.Wiring;

namespace Game.Workshops;

/// Installs the check for heroes who are training, who can't be selected for a party. Available in the whole game, since parties are also changed after
/// battles, before the kingdom is loaded.
sealed class TrainingLockInstaller : ProjectInstaller
{
    public override void Install(Container services) => services.Bind<ITrainingGroundsLockHelper, TrainingGroundsLockHelper>();
}

sealed class WorkshopScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<TrainingGroundsUIController>();
        services.BindAll<KingdomStructureViewModelTrainingGrounds>();
        services.BindAll<TrainingConstructionRowProvider>();

        services.BindAll<ForgeScreenUIController>();
        services.BindAll<RecruitCenterScreenUIController>();
        services.BindAll<DragonPitScreenUIController>();
        services.BindScreen<WorkshopStartDialogView, WorkshopStartDialogRequest>(WorkshopStartScene.Name);
        services.BindAll<WorkshopScreenOpener>();
        services.Bind<WorkshopJobController>();
        services.Bind<IGetMoreSource, WorkshopsGetMoreSource>();
        foreach (var building in new[] { EmpireStructureType.Forge, EmpireStructureType.RecruitmentCenter, EmpireStructureType.DragonPit })
            services.BindStructureViewModel<WorkshopStructureViewModel>(building);
    }
}
