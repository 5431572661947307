/*
 * Registers the services and screens of the buildings with the container: the view models of the
 * kingdom's buildings, the building dialog with its pages, the construction dialogs, and the
 * providers for panel rows and for ways to get more goods.
 */
using Game.Empire.Builders;
using Game.Empire.Buildings;
using Game.Empire.Dialog;
using Game.Empire.Houses;
using Game.Empire.Panel;
using Game.Empire.Production;
using Game.GetMore;
using Game.Installers;
using Game.Screens.Controllers;
using Infrastructure.Wiring;

namespace Game.Empire;

sealed class EmpireScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindMethod(container => new StructureViewModelCache(container));
        services.Bind<StructureViewServices>();
        // KingdomStructureView has this provider injected and asks it for its view model when it
        // is created.
        services.Bind<KingdomStructureViewModelProvider>();

        services.BindAll<EmpireStructureInfoDialogMainUIController>();
        services.BindScreen<EmpireStructureLevelsDetailsDialogView, StructureLevelsPayload>(EmpireStructureLevelsDetailsDialogScene.Name);
        // StructureOverviewPageFactory takes this and the production and assignment tab views in
        // its constructor, so it can't be created if one of these bindings is missing.
        services.Bind<StructureInfoRowFactory>();
        services.Bind<EmpireStructureConstructionTabView>();
        services.Bind<StructureOverviewPageFactory>();
        services.Bind<EmpireStructureProductionTabView>();
        services.Bind<EmpireStructureAssignmentTabView>();

        services.Bind<ConstructionCommandHandler>();
        services.BindAll<ConstructionDiamondSkipService>();
        services.Bind<ExtraBuildersOfferUIController>();
        services.BindScreen<AllBuildersBusyDialogView, EmpireBuildersState>(AllBuildersBusyDialogView.SceneName);
        services.BindScreen<ConstructionSpeedupPopupView, ConstructionSpeedupPopupPayload>(ConstructionSpeedupPopupScene.Name);
        services.BindScreen<ConstructionSpeedupQuickUseConfirmationView, ConstructionSpeedupQuickUseConfirmationState>(
            ConstructionSpeedupQuickUseConfirmationView.SceneName);
        services.Bind<ConstructionSpeedupPopupViewModel>();
        services.BindAll<OfflineIdleSummaryDialogUIController>();

        // Bound by interface, so consumers ask for the row provider without knowing the class
        // behind it.
        services.Bind<IConstructionPanelRowProvider, BuilderRowProvider>();
        services.BindAll<WorkshopRowProvider>();
        services.Bind<IGetMoreSource, StructureGetMoreSource>();
    }
}
