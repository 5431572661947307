using Game.Empire.Production;
using Game.Empire.Structures;
using static Game.Empire.EmpireStructureDialogInfoViewMode;

namespace Game.Empire.Dialog;

/// Which page of a building is open. It lasts for one opening of the dialog.
public sealed class EmpireStructureMainDialogViewModel(EmpireStructureInfoDialogState state)
{
    public const int MAIN_TAB_INDEX = 0, ASSIGNMENTS_TAB_INDEX = 1;

    public event Action? OnRefreshRequired, OnCloseRequested;

    public IStructureManager StructureManager => state.structureManager;
    public EmpireStructureDialogInfoViewMode SelectedInfoViewMode { get; private set; } =
        state.structureManager.Level == 0 ? BuildOrUpgrade : state.initialSelectedInfoViewMode ?? Overview;
    public int SelectedInnerTabIndex { get; private set; } = state.initialSubTabIndex ?? MAIN_TAB_INDEX;
    public StructureTutorialHandTarget Hand { get; private set; } = state.hand;

    /// The part of a cycle that the page of a mine tells of; a page that is built anew goes on from there.
    public float ShownProduction { get; set; }

    /// A hand shows the first place to somebody who was sent here to fill it.
    public bool WasOpenedForWorkers => state.initialSubTabIndex == ASSIGNMENTS_TAB_INDEX;

    public bool HasTabs => StructureManager is IAssignableStructureManager && SelectedInfoViewMode == Overview;
    public bool IsAssignmentsViewEnabled => HasTabs && SelectedInnerTabIndex == ASSIGNMENTS_TAB_INDEX;
    public bool ShouldShowUpgradeButton => SelectedInfoViewMode == Overview && StructureManager.ShouldShowUpgradeButton;
    public bool ShouldShowOverviewButton => SelectedInfoViewMode == BuildOrUpgrade && StructureManager.Level > 0;

    /// Workers are missing, and some could be sent.
    public bool ShouldShowAssignmentsNotification =>
        StructureManager is IProducingStructureManager { ProductionState: not ProductionState.Optimal, HasAdditionalAssignableHeroes: true };

    public void ChangeViewMode(EmpireStructureDialogInfoViewMode infoViewMode, int selectedInnerTabIndex = MAIN_TAB_INDEX)
    {
        if (infoViewMode != SelectedInfoViewMode) Hand = Hand == StructureTutorialHandTarget.Upgrade ? StructureTutorialHandTarget.Build
            : StructureTutorialHandTarget.None;
        (SelectedInfoViewMode, SelectedInnerTabIndex) = (infoViewMode, selectedInnerTabIndex);
        OnRefreshRequired?.Invoke();
    }

    /// Whether the dialog may close: from the next level of a building, the way leads back to the building first.
    public bool OnBackButtonPressed()
    {
        if (!ShouldShowOverviewButton) return true;
        ChangeViewMode(Overview);
        return false;
    }

    public void RequestCloseDialog() => OnCloseRequested?.Invoke();
}
