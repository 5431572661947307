using Game.Empire.Builders;
using Game.Empire.Buildings;
using Game.Empire.Dialog;
using Game.Empire.Houses;
using Game.Empire.Panel;
using Game.Empire.Production;
using Game.GetMore;
using Game.Installers;
using Infrastructure.Wiring;

namespace Game.Empire;

sealed class EmpireScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindMethod(container => new StructureViewModels(container));
        services.Bind<StructureViewServices>();
        services.Bind<KingdomStructureViewModelProvider>();

        services.BindAll<EmpireStructureInfoDialogMainUIController>();
        services.BindAll<EmpireStructureLevelsDetailsDialogUIController>();
        services.Bind<StructureRows>();
        services.Bind<EmpireStructureConstructionTabView>();
        services.Bind<OverviewTab>();
        services.Bind<EmpireStructureProductionTabView>();
        services.Bind<EmpireStructureAssignmentTabView>();

        services.Bind<ConstructionOrders>();
        services.BindAll<ConstructionDiamondSkipService>();
        services.Bind<ExtraBuildersOfferUIController>();
        services.BindAll<AllBuildersBusyDialogUIController>();
        services.BindAll<ConstructionSpeedupPopupUIController>();
        services.BindAll<ConstructionSpeedupQuickUseConfirmationUIController>();
        services.Bind<ConstructionSpeedupPopupViewModel>();
        services.BindAll<OfflineIdleSummaryDialogUIController>();

        services.Bind<IConstructionPanelRows, BuilderRows>();
        services.BindAll<WorkshopRows>();
        services.Bind<IGetMoreSource, StructureGetMoreSource>();
    }
}
