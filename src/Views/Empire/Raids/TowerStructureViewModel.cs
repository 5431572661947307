using Game.Empire.Buildings;
using Game.Empire.Dialog;
using Game.Empire.Structures;

namespace Game.Empire.Raids;

/// A tower on the map. It has a bubble during a raid, which is red if its defence is too weak.
public sealed class TowerStructureViewModel(ITowerStructureManager tower, StructureViewServices services) : StructureViewModel(tower, services)
{
    public bool ShouldShowAlertIcon => tower.ShouldShowAttackWarning;

    protected override BubbleData? SpecificBubble => !tower.IsAttackWindowActive ? null
        : ShouldShowAlertIcon ? EmpireUIConfig.TowerAttackWarningBubble
        : EmpireUIConfig.TowerAttackWindowBubble;

    /// Opens the tower's defenders. If the tower isn't built yet, opens its construction page.
    protected override void HandleBubbleClickedSpecific(StructureView view)
    {
        if (tower.Level == 0) OpenStructureDialog(view);
        else OpenStructureDialog(view, EmpireStructureDialogInfoViewMode.Overview, EmpireStructureMainDialogViewModel.ASSIGNMENTS_TAB_INDEX);
    }
}
