/*
 * Supplies the construction panel with rows for the recruitment centre, the forge and the dragon
 * pit. Row goes through a workshop's stages in order, from locked over not built and under
 * construction to built, and returns at the first that applies; only a built one needs its view
 * model. Between Initialize and Dispose, state changes of the registered workshops are passed on
 * as a signal that makes the panel ask for the rows again.
 */
using Game.Empire.Buildings;
using Game.Workshops;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Empire.Panel;

/// The view model of a workshop. Its bubble shows that a job is completed, its progress that one is running.
public interface IWorkshopStructureViewModel
{
    void OpenWorkshop();
}

/// The workshops' rows in the construction panel. A workshop that is already built only has a row if its screen can be opened.
sealed class WorkshopRowProvider(IEmpireManager empire, WorkshopRegistry workshops, StructureViewModelCache viewModels, IProjectContextSignalBus signals)
    : IConstructionPanelRowProvider, IInitializable, IDisposable
{
    public void Initialize()
    {
        foreach (var workshop in workshops.All) workshop.OnStateChanged += NotifyChanged;
    }

    public void Dispose()
    {
        foreach (var workshop in workshops.All) workshop.OnStateChanged -= NotifyChanged;
    }

    /// <summary>
    /// Row returns null for a built workshop whose screen cannot be opened; OfType drops these
    /// nulls.
    /// </summary>
    public IEnumerable<ConstructionPanelItemViewModel> Rows() => new[]
    {
        Row(ConstructionPanelItemType.TrainHeroes, empire.RecruitmentCenterManager, "heroes", "Empire.ConstructionPanel.Production.TrainHeroes"),
        Row(ConstructionPanelItemType.CraftArtifacts, empire.ForgeManager, "anvil", "Empire.ConstructionPanel.Production.CraftArtifacts"),
        Row(ConstructionPanelItemType.HatchDragonEggs, empire.DragonPitManager, "egg", "Empire.ConstructionPanel.Production.HatchDragonEggs"),
    }.OfType<ConstructionPanelItemViewModel>();

    ConstructionPanelItemViewModel? Row(ConstructionPanelItemType type, IStructureManager workshop, string icon, string nameKey)
    {
        // The base row is the locked one: its null action makes the panel grey the icon and answer
        // a click with a label. Each later case must therefore set its own action.
        var row = new ConstructionPanelItemViewModel(type, icon, nameKey.Translate(), ActionButtonVisuals.Locked, Action: null);
        if (workshop.IsInLockedZone || !workshop.ShouldShowStructureSlot)
        {
            var castle = workshop.Requirements.FirstOrDefault(requirement => requirement.requirementType == RequirementViewType.CastleLevel);
            return row with { Subtitle = "Empire.ConstructionPanel.Production.LockedSubtitle".Translate(("level", castle.amountRequired)) };
        }
        if (workshop.IsReadyToConstruct) return row with
        {
            Subtitle = "Empire.ConstructionPanel.Production.NotBuiltYet".Translate(),
            ActionButtonVisuals = ActionButtonVisuals.NotBuilt,
            ShouldShowNotification = true,
            Action = () => signals.TryFire(
                new FocusOnStructureInstanceSignal(workshop.Instance,
                    EmpireStructureDialogInfoViewMode.BuildOrUpgrade, guidanceType: StructureGuidanceType.Upgrade)),
        };
        // Level 0 counts as under construction only because the locked and the ready-to-build
        // cases have already returned.
        if (workshop.Level == 0) return row with
        {
            ActionButtonVisuals = ActionButtonVisuals.Navigate,
            Progress = () => EmpireAnimatedSlider.Snapshot.Of(workshop),
            Action = () => signals.TryFire(new FocusOnStructureInstanceSignal(workshop.Instance)),
        };

        var viewModel = viewModels.GetOrCreateStructureViewModel(workshop);
        if (viewModel is not IWorkshopStructureViewModel workshopViewModel) return null;
        // A bubble outranks progress: a finished job clears the progress, as the panel would
        // otherwise draw the slider in place of the completed text. Without a bubble, missing
        // progress means idle. So a finished or idle workshop notifies, and a busy one does not.
        var isReady = viewModel.Bubble != null;
        return row with
        {
            Subtitle = (isReady ? "Empire.ConstructionPanel.Production.Completed" : "Empire.ConstructionPanel.Builder.Idle").Translate(),
            Progress = isReady ? null : viewModel.Progress,
            ActionButtonVisuals = isReady ? ActionButtonVisuals.Completed : ActionButtonVisuals.Navigate,
            ShouldShowNotification = isReady || viewModel.Progress == null,
            Action = () =>
            {
                // The map is sent to the building before its screen is opened.
                signals.TryFire(new FocusOnStructureInstanceSignal(workshop.Instance));
                workshopViewModel.OpenWorkshop();
            },
        };
    }

    void NotifyChanged() => signals.TryFire(new ConstructionPanelRowsChangedSignal());
}
