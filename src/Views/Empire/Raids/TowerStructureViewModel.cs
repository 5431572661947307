using Game.Empire.Buildings;
using Game.Empire.Dialog;
using Game.Empire.Structures;

namespace Game.Empire.Raids;

/// A tower wears a bubble while it is attacked: a red one where its defence is too weak.
public sealed class TowerStructureViewModel(ITowerStructureManager tower, StructureViewServices services) : StructureViewModel(tower, services)
{
    public bool ShouldShowAlertIcon => tower.ShouldShowAttackWarning;

    protected override BubbleData? SpecificBubble => !tower.IsAttackWindowActive ? null
        : ShouldShowAlertIcon ? EmpireUIConfig.TowerAttackWarningBubble
        : EmpireUIConfig.TowerAttackWindowBubble;

    /// Nobody stands guard on a plot.
    protected override void HandleBubbleClickedSpecific(StructureView view)
    {
        if (tower.Level == 0) OpenStructureDialog(view);
        else OpenStructureDialog(view, EmpireStructureDialogInfoViewMode.Overview, EmpireStructureMainDialogViewModel.ASSIGNMENTS_TAB_INDEX);
    }
}
