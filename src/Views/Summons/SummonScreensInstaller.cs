/*
 * Registers the controllers, view models and factories of the summon screens with the container,
 * from which they are injected.
 */
using Game.GetMore;
using Game.Installers;
using Game.Screens.Controllers;
using Game.Summons.Houses;
using Game.Summons.List;
using Game.Summons.Odds;
using Game.Summons.Reveal;
using Infrastructure.Wiring;

namespace Game.Summons;

sealed class SummonScreensInstaller : KingdomInstaller
{
    public override void Install(Container services)
    {
        services.BindAll<SummonAnimationUIController>();
        // Ties the dialog to its request type: TavernManager opens it by showing a
        // SummonStatsDialogRequest, without knowing the dialog class.
        services.BindScreen<SummonStatsDialog, SummonStatsDialogRequest>(SummonStatsScene.Name);
        services.BindAll<SummonListUIController>();
        services.Bind<SummonListViewModel>();
        services.Bind<SummonListItemViewModel.Factory>();
        services.Bind<FusionPanelFactory>();
        services.Bind<SummonStructureViewModel.Dependencies>();
        services.BindAll<KingdomStructureViewModelTavern>();
        services.BindAll<KingdomStructureViewModelDragonsNest>();
        services.Bind<SummonEventTooltips>();
        services.BindAll<SummonResultViewFactory>();
        // Bound under the interface, so that the source is found as an IGetMoreSource.
        services.Bind<IGetMoreSource, SummonsGetMoreSource>();
    }
}
