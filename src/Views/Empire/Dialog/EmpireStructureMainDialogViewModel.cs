using Game.Empire.Production;
using Game.Empire.Structures;
using static Game.Empire.EmpireStructureDialogInfoViewMode;

namespace Game.Empire.Dialog;

/// The current page of a building's dialog. Created each time the dialog opens.
public sealed class EmpireStructureMainDialogViewModel(EmpireStructureInfoDialogState state)
{
    public const int MAIN_TAB_INDEX = 0, ASSIGNMENTS_TAB_INDEX = 1;

    public event Action? OnRefreshRequired, OnCloseRequested;

    public IStructureManager StructureManager => state.structureManager;
    public EmpireStructureDialogInfoViewMode SelectedInfoViewMode { get; private set; } =
        state.structureManager.Level == 0 ? BuildOrUpgrade : state.initialSelectedInfoViewMode ?? Overview;
    public int SelectedInnerTabIndex { get; private set; } = state.initialSubTabIndex ?? MAIN_TAB_INDEX;
    public StructureTutorialTargetKind Hand { get; private set; } = state.hand;

    /// The displayed progress of what the building is producing. Stored here so that the animation continues when the dialog's page is rebuilt.
    public float ShownProduction { get; set; }

    /// True if the building's dialog was opened to assign workers. The tutorial hand then points at the first free place.
    public bool WasOpenedForWorkers => state.initialSubTabIndex == ASSIGNMENTS_TAB_INDEX;

    public bool HasTabs => StructureManager is IAssignableStructureManager && SelectedInfoViewMode == Overview;
    public bool IsAssignmentsViewEnabled => HasTabs && SelectedInnerTabIndex == ASSIGNMENTS_TAB_INDEX;
    public bool ShouldShowUpgradeButton => SelectedInfoViewMode == Overview && StructureManager.ShouldShowUpgradeButton;
    public bool ShouldShowOverviewButton => SelectedInfoViewMode == BuildOrUpgrade && StructureManager.Level > 0;

    /// True if the building needs more workers and some heroes are available.
    public bool ShouldShowAssignmentsNotification =>
        StructureManager is IProducingStructureManager { ProductionState: not ProductionState.Optimal, HasAdditionalAssignableHeroes: true };

    public void ChangeViewMode(EmpireStructureDialogInfoViewMode infoViewMode, int selectedInnerTabIndex = MAIN_TAB_INDEX)
    {
        if (infoViewMode != SelectedInfoViewMode) Hand = Hand == StructureTutorialTargetKind.Upgrade ? StructureTutorialTargetKind.Build
            : StructureTutorialTargetKind.None;
        (SelectedInfoViewMode, SelectedInnerTabIndex) = (infoViewMode, selectedInnerTabIndex);
        OnRefreshRequired?.Invoke();
    }

    /// Handles the back key in the dialog of a building. Returns true if the dialog may close. If the page about the next level is open, returns to the
    /// overview instead.
    public bool OnBackButtonPressed()
    {
        if (!ShouldShowOverviewButton) return true;
        ChangeViewMode(Overview);
        return false;
    }

    public void RequestCloseDialog() => OnCloseRequested?.Invoke();
}
