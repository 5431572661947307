using Game.Empire.Dialog;
using Game.Empire.Production;

namespace Game.Empire.Buildings;

/// A mine on the map. Its bubble shows that the mine needs more workers. Products need no bubble, since they are collected automatically.
public sealed class ProducingStructureViewModel(IProducingStructureManager mine, StructureViewServices services) : StructureViewModel(mine, services)
{
    protected override BubbleData? SpecificBubble => mine.Level == 0 ? null : mine.ProductionState switch
    {
        ProductionState.SubOptimal => EmpireUIConfig.ReducedProductionBubble,
        ProductionState.NotProducing => EmpireUIConfig.NoProductionBubble,
        _ => null,
    };

    protected override void HandleBubbleClickedSpecific(StructureView view) =>
        OpenStructureDialog(view, EmpireStructureDialogInfoViewMode.Overview, EmpireStructureMainDialogViewModel.ASSIGNMENTS_TAB_INDEX);
}
