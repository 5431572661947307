using Game.Empire.Builders;
using Game.Empire.Dialog;

namespace Game.Empire.Buildings;

public sealed record StructureViewServices(EmpireStructureInfoDialogMainUIController Dialog, ConstructionSpeedupService Speedups);

/// Where the hand is to point: into the dialog that opens with this tab, at a floating button, or at the bubble.
public readonly record struct StructureGuidanceResult(
    EmpireStructureDialogInfoViewMode? initialTab = null, int? floatingButtonIndex = null, bool shouldShowBubbleTutorialHand = false);

/// What a building shows on the map, and what a tap on it does. A feature that opens a building's door derives from it: see BindStructureViewModel.
public class StructureViewModel(IStructureManager manager, StructureViewServices services)
{
    public IStructureManager StructureManager => manager;

    public bool ShouldShowUpgradeIcon => manager.Level > 0 && manager.IsUpgradable && manager.IsMeetingRequirementsForNextLevel;
    public BubbleData? Bubble => IsReadyAndPaidFor ? EmpireUIConfig.ConstructionReadyBubble : SpecificBubble;

    /// Of a job in the building; that of a construction is shown anyway.
    public virtual Func<EmpireAnimatedSlider.Snapshot>? Progress => null;
    public virtual bool ShouldShowIdleIndicator => false;

    /// What a tap offers in place of the dialog, if anything.
    public virtual IReadOnlyList<FloatingButtons.ButtonSetup> FloatingButtonSetups => [];

    /// Shown by the next dialog that opens.
    protected StructureTutorialHandTarget PendingHand { get; set; }

    /// On the page of the next level.
    protected StructureTutorialHandTarget BuildingHand => !manager.IsUnderConstruction ? StructureTutorialHandTarget.Build
        : services.Speedups.HasAnyConstructionSpeedupItems ? StructureTutorialHandTarget.Speedup : StructureTutorialHandTarget.BuildInstantly;

    protected virtual BubbleData? SpecificBubble => null;

    bool IsReadyAndPaidFor => manager.IsReadyToConstruct && manager.IsMeetingRequirementsForNextLevel;

    /// Once: the time to add signs of one's own to it.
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
        PendingHand = manager is { Level: > 0, IsUnderConstruction: false } ? StructureTutorialHandTarget.Upgrade : BuildingHand;
        return PendingHand == StructureTutorialHandTarget.Upgrade ? default : new(EmpireStructureDialogInfoViewMode.BuildOrUpgrade);
    }

    /// A tap of the player's own ends what the last guidance left to be shown.
    public virtual void ForgetGuidance() => PendingHand = StructureTutorialHandTarget.None;

    protected virtual void HandleBubbleClickedSpecific(StructureView view) { }

    protected void OpenStructureDialog(StructureView view, EmpireStructureDialogInfoViewMode? initialTab = null, int? initialSubTabIndex = null)
    {
        if (services.Dialog.IsShowing) return;
        var tab = initialTab ?? (manager.IsUnderConstruction ? EmpireStructureDialogInfoViewMode.BuildOrUpgrade : null);
        services.Dialog.ShowWithState(new(manager, view.button, tab, initialSubTabIndex, PendingHand));
        PendingHand = StructureTutorialHandTarget.None;
    }
}
