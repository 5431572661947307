using Game.Empire.Builders;
using Game.Empire.Dialog;

namespace Game.Empire.Buildings;

public sealed record StructureViewServices(EmpireStructureInfoDialogMainUIController Dialog, ConstructionSpeedupItemService Speedups);

/// Where the tutorial hand points: at a tab of the building's dialog, at one of the buttons that a click on the building shows, or at the speech bubble above
/// it.
public readonly record struct StructureGuidanceResult(
    EmpireStructureDialogInfoViewMode? initialTab = null, int? floatingButtonIndex = null, bool shouldShowBubbleTutorialHand = false);

/// The state of a building on the map, and what a click on it does. Features derive from this class and register it by BindStructureViewModel.
public class StructureViewModel(IStructureManager manager, StructureViewServices services)
{
    public IStructureManager StructureManager => manager;

    public bool ShouldShowUpgradeIcon => manager.Level > 0 && manager.IsUpgradable && manager.IsMeetingRequirementsForNextLevel;
    public BubbleData? Bubble => IsReadyAndPaidFor ? EmpireUIConfig.ConstructionReadyBubble : SpecificBubble;

    /// The progress of a job in the building. Null if there is none. Construction progress is shown independently.
    public virtual Func<EmpireAnimatedSlider.Snapshot>? Progress => null;
    public virtual bool ShouldShowIdleIndicator => false;

    /// The buttons that a click on the building shows instead of its dialog. Empty for none.
    public virtual IReadOnlyList<FloatingButtons.ButtonSetup> FloatingButtonSetups => [];

    /// The target of the tutorial hand in the next dialog that opens.
    protected StructureTutorialTargetKind PendingHand { get; set; }

    /// The target of the tutorial hand on the construction page.
    protected StructureTutorialTargetKind BuildingHand => !manager.IsUnderConstruction ? StructureTutorialTargetKind.Build
        : services.Speedups.HasAnyConstructionSpeedupItems ? StructureTutorialTargetKind.Speedup : StructureTutorialTargetKind.BuildInstantly;

    protected virtual BubbleData? SpecificBubble => null;

    bool IsReadyAndPaidFor => manager.IsReadyToConstruct && manager.IsMeetingRequirementsForNextLevel;

    /// Called once when the view of the building is created, so that features can add their own elements to it.
    public virtual void OnViewCreated(StructureView view) { }

    public virtual void HandleStructureClicked(StructureView view, EmpireStructureDialogInfoViewMode? initialTab = null, int? initialSubTabIndex = null)
    {
        if (initialTab == null && FloatingButtonSetups is [_, ..] setups) view.FloatingButtons.Show(setups);
        else OpenStructureDialog(view, initialTab, initialSubTabIndex);
    }

    public void HandleBubbleClicked(StructureView view)
    {
        if (IsReadyAndPaidFor) HandleStructureClicked(view);
        else HandleBubbleClickedSpecific(view);
    }

    public virtual void HandleFloatingButtonClicked(StructureView view, int index) { }

    public virtual StructureGuidanceResult ConfigureStructureGuidance(StructureGuidanceType guidanceType, object? additionalData)
    {
        if (guidanceType != StructureGuidanceType.Upgrade) return default;
        PendingHand = manager is { Level: > 0, IsUnderConstruction: false } ? StructureTutorialTargetKind.Upgrade : BuildingHand;
        return PendingHand == StructureTutorialTargetKind.Upgrade ? default : new(EmpireStructureDialogInfoViewMode.BuildOrUpgrade);
    }

    /// Called when the player clicks the building himself. The tutorial hand of a previous quest hint then no longer appears in the building's dialog.
    public virtual void ForgetGuidance() => PendingHand = StructureTutorialTargetKind.None;

    protected virtual void HandleBubbleClickedSpecific(StructureView view) { }

    protected void OpenStructureDialog(StructureView view, EmpireStructureDialogInfoViewMode? initialTab = null, int? initialSubTabIndex = null)
    {
        if (services.Dialog.IsShowing) return;
        var tab = initialTab ?? (manager.IsUnderConstruction ? EmpireStructureDialogInfoViewMode.BuildOrUpgrade : null);
        services.Dialog.ShowWithState(new(manager, view.button, tab, initialSubTabIndex, PendingHand));
        PendingHand = StructureTutorialTargetKind.None;
    }
}
