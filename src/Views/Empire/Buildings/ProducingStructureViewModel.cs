using Game.Empire.Dialog;
using Game.Empire.Production;

namespace Game.Empire.Buildings;

/// The bubble of a mine shows that it needs more workers. Products are collected automatically.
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
