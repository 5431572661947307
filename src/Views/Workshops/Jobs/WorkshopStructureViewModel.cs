/*
 * Connects a workshop on the map to its screen and dialogs. What the map shows is computed from
 * the building and its Workshop on reading; the state kept here is pending, a request prepared by
 * quest guidance. ConfigureStructureGuidance sets it, the next click on a floating button uses or
 * drops it, and ForgetGuidance clears it.
 */
using Game.Empire;
using Game.Empire.Buildings;
using Game.Empire.Panel;
using Game.Empire.Structures;
using Infrastructure.Localization;

namespace Game.Workshops.Jobs;

/// A workshop on the map, with the progress of its job and a bubble when it is completed.
public sealed class WorkshopStructureViewModel(WorkshopStructureManager building, StructureViewServices services, WorkshopJobController jobs,
    WorkshopScreenOpener screens)
    : StructureViewModel(building, services), IWorkshopStructureViewModel
{
    /// <summary>
    /// These numbers mark the buttons, name the target of guidance and select the action on a
    /// click, so all three uses must agree.
    /// </summary>
    const int WORK = 0, UPGRADE = 1, DETAILS = 2;

    WorkshopScreenRequest? pending;

    /// <summary>
    /// The level is fixed when the function is made, while the seconds are read anew on each call.
    /// </summary>
    public override Func<EmpireAnimatedSlider.Snapshot>? Progress => Workshop.RunningLevel is { } level
        ? () => EmpireAnimatedSlider.Snapshot.Countdown(Workshop.GetTotalSecondsForLevel(level), Workshop.GetSecondsRemainingForLevel(level))
        : null;

    public override bool ShouldShowIdleIndicator => IsOpen && Workshop.JobLevel is null;

    public override IReadOnlyList<FloatingButtons.ButtonSetup> FloatingButtonSetups => !IsOpen ? [] :
    [
        new(WORK, Words.Start.Translate(), Words.Icon),
        .. building.ShouldShowUpgradeButton
            ? [new(UPGRADE, "General.UpgradeVerb".Translate(), EmpireUIConfig.UpgradeIcon)] : Array.Empty<FloatingButtons.ButtonSetup>(),
        new(DETAILS, "HeroCard.Artifacts.Info".Translate(), "info"),
    ];

    protected override BubbleData? SpecificBubble => IsOpen && Workshop.ReadyLevel is not null ? Words.ReadyBubble : null;

    Workshop Workshop => building.Workshop;
    WorkshopTexts Words => WorkshopTexts.Of(building.StructureType);
    /// <summary>
    /// Level 0 counts as not built: no buttons, bubble or idle mark, and guidance leads to the
    /// upgrade.
    /// </summary>
    bool IsOpen => building.Level > 0;

    public void OpenWorkshop() => screens.Open(building.StructureType, new(Workshop.GetRecommendedDisplayLevel()));

    public override void HandleFloatingButtonClicked(StructureView view, int index)
    {
        switch (index)
        {
            case WORK:
                screens.Open(building.StructureType, pending ?? new(Workshop.GetRecommendedDisplayLevel()));
                break;
            case UPGRADE: OpenStructureDialog(view, EmpireStructureDialogInfoViewMode.BuildOrUpgrade); break;

            // During an upgrade, this also leads to its progress, which isn't visible on the map while a job is running.
            case DETAILS: OpenStructureDialog(view); break;
        }
        pending = null;
    }

    /// Shows the way to a quest's target: the workshop's upgrade, or a job of the required level. additionalData is this level, if the quest requires one.
    public override StructureGuidanceResult ConfigureStructureGuidance(StructureGuidanceType guidanceType, object? additionalData)
    {
        // Comes first, so that an early return below can't leave an earlier quest's request
        // behind.
        ForgetGuidance();
        if (!IsOpen) return base.ConfigureStructureGuidance(StructureGuidanceType.Upgrade, additionalData);
        if (guidanceType != StructureGuidanceType.Upgrade && guidanceType != Words.Guidance) return default;
        // With MaxLevelUnlocked at 3, a quest for level 5 needs an upgrade first. If there is no
        // upgrade button, the code goes on to the job instead.
        var mustGrow = guidanceType == StructureGuidanceType.Upgrade || building.IsUnderConstruction
            || additionalData is int wanted && wanted > Workshop.MaxLevelUnlocked;
        if (mustGrow && building.ShouldShowUpgradeButton)
        {
            PendingHand = BuildingHand;
            return new(floatingButtonIndex: UPGRADE);
        }
        if (additionalData is not int job) return new(floatingButtonIndex: WORK);
        // A ready result takes precedence, so the hand goes to its bubble.
        if (Workshop.ReadyLevel is not null) return new(shouldShowBubbleTutorialHand: true);
        // A running job takes precedence over the wanted one: if level 2 runs and the quest wants
        // 4, the screen opens at 2 with the hand there.
        pending = new(Workshop.RunningLevel ?? job, HasHand: true);
        return new(floatingButtonIndex: WORK);
    }

    public override void ForgetGuidance()
    {
        base.ForgetGuidance();
        pending = null;
    }

    protected override void HandleBubbleClickedSpecific(StructureView view)
    {
        if (Workshop.ReadyLevel is { } level) jobs.Collect(Workshop, level);
    }
}
