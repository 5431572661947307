/*
 * Supplies the construction panel with a row for each of the two builder slots. Rows reads the
 * builders' state once and hands it to Row, which takes the first case that fits: at work on a
 * site, not hired, or idle. Each case copies one base row whose action is FindWork, and replaces
 * only what differs. Actions, progress and countdown are delegates, so they are evaluated when the
 * panel calls them and not when the row is made.
 */
using Game.Empire.Builders;
using Game.Empire.Buildings;
using Game.Empire.Dialog;
using Game.Kit;
using Game.Screens.Dialogs;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Empire.Panel;

sealed class BuilderRowProvider(IEmpireManager empire, ConstructionAdvisor advisor,
    ExtraBuildersOfferUIController buildersOffer, IProjectContextSignalBus signals, ITimeProvider clock)
    : IConstructionPanelRowProvider
{
    public IEnumerable<ConstructionPanelItemViewModel> Rows()
    {
        var builders = empire.GetBuildersState();
        return [Row(builders, IEmpireBuildersManager.MAIN_BUILDER_SLOT), Row(builders, IEmpireBuildersManager.SECOND_BUILDER_SLOT)];
    }

    ConstructionPanelItemViewModel Row(EmpireBuildersState builders, int slot)
    {
        // Slots count from 0: slot 1 gives Builder2 and the number 2 in the title. This relies on
        // Builder1 and Builder2 being neighbours in the enum.
        var row = new ConstructionPanelItemViewModel(ConstructionPanelItemType.Builder1 + slot, EmpireUIConfig.BuilderIcon,
            "Empire.ConstructionPanel.Builder.QueueTitle".Translate(("number", slot + 1)), ActionButtonVisuals.Navigate, FindWork);
        if (builders.currentlyBuildingStructures.FirstOrDefault(structure => structure.ConstructionAssignedBuilderSlot == slot) is { } site) return row with
        {
            StateIcon = EmpireUIConfig.ConstructionIcon,
            Title = $"{site.LocalizedName} - "
                + $"{(site.Level > 0 ? "Empire.ConstructionPanel.Builder.Upgrading" : "Empire.ConstructionPanel.Builder.Building").Translate()}",
            Progress = () => EmpireAnimatedSlider.Snapshot.Of(site),
            Action = () => signals.TryFire(new FocusOnStructureInstanceSignal(site.Instance)),
        };

        // Must be checked after the current construction, which the second builder finishes even if his hire has ended.
        if (slot >= builders.totalBuilders) return row with
        {
            Subtitle = StructureDialogElements.Colored("Empire.ConstructionPanel.Builder.PurchaseSubtitle".Translate(), Palette.Worse),
            ActionButtonVisuals = ActionButtonVisuals.Purchase,
            Action = () =>
            {
                // With everything built, another builder would have nothing to do, so the offer is
                // not shown.
                if (empire.IsEverythingBuilt) FindWork();
                else buildersOffer.Show();
            },
        };

        // Only the second slot can have an end of hire. Without one the row keeps the plain idle
        // text.
        var leaves = slot == IEmpireBuildersManager.SECOND_BUILDER_SLOT ? builders.secondBuilderExpiry?.toTimestamp() : null;
        return row with
        {
            Subtitle = "Empire.ConstructionPanel.Builder.Idle".Translate(),
            SubtitleCountdownProvider = leaves is { } end ? () => end.LocalSecondsUntilTimestamp(clock) : null,
            ShouldShowNotification = true,
        };
    }

    void FindWork()
    {
        // Null means that the advisor has nothing to suggest; a dialog then says so.
        if (advisor.NextStructure() is { } next)
            signals.TryFire(new FocusOnStructureInstanceSignal(next.Instance, guidanceType: StructureGuidanceType.Upgrade));
        else CharacterAlertDialog.LoadDefaultDialog("Empire.ConstructionPanel.Builder.NothingToBuild".Translate());
    }
}
