/*
 * Turns the state of the training places into rows for the construction panel. Rows checks the
 * unlock condition first, and Row then maps a place's level and hero to a locked, idle, training
 * or completed row. Nothing is cached here: between Initialize and Dispose a change of the
 * training state only fires a signal, and the new state is read when Rows is enumerated again.
 */
using Game.Campaign;
using Game.Characters;
using Game.Empire.Buildings;
using Game.Empire.Panel;
using Game.Players;
using Game.Screens.Controllers;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Workshops.TrainingGrounds;

/// The rows of the training places in the construction panel. Only one if the training grounds are locked.
sealed class TrainingConstructionRowProvider(
    ITrainingGroundsManager training, IUnlockConditionsManager unlocks, ILocalPlayerProvider players,
    TrainingGroundsUIController screen, IProjectContextSignalBus signals)
    : IConstructionPanelRowProvider, IInitializable, IDisposable
{
    public void Initialize() => training.OnTrainingStateChanged += NotifyChanged;
    public void Dispose() => training.OnTrainingStateChanged -= NotifyChanged;

    /// <summary>
    /// Select is lazy, so when the feature is unlocked, Row runs while the caller enumerates, and
    /// again on each further enumeration.
    /// </summary>
    public IEnumerable<ConstructionPanelItemViewModel> Rows() => unlocks.IsUnlocked(UnlockItemType.TrainingGrounds)
        ? Enumerable.Range(0, GameConsts.TrainingGrounds.SLOTS).Select(Row)
        :
        [
            new(ConstructionPanelItemType.TrainingSlot, "dummy",
                "Empire.ConstructionPanel.Training.FeatureTitle".Translate(), ActionButtonVisuals.Locked, Action: null)
            {
                Subtitle = "Empire.ConstructionPanel.Training.UnlockSubtitle".Translate(
                    ("condition", unlocks.LockedFeatureTooltipText(UnlockItemType.TrainingGrounds, isShortFormat: true) ?? "")),
            },
        ];

    ConstructionPanelItemViewModel Row(int slotIndex)
    {
        var slot = training.GetSlotData(slotIndex);
        var row = new ConstructionPanelItemViewModel(ConstructionPanelItemType.TrainingSlot, "dummy",
            "Empire.ConstructionPanel.Training.SlotTitle".Translate(("number", slotIndex + 1)),
            ActionButtonVisuals.Navigate, () => screen.Show(new VoidPayload()).Forget());
        // Level 0 stands for a place that isn't unlocked. It is checked before the hero, so such a
        // place never appears as idle.
        if (slot.slotLevel == 0)
            return row with { Subtitle = "Empire.ConstructionPanel.Item.Locked".Translate(), ActionButtonVisuals = ActionButtonVisuals.Purchase };
        // A hero id that the local player can't resolve, or a missing player, gives the same idle
        // row as id 0.
        if (slot.characterSerialId == 0 || players.LocalPlayer?.GetCharacterBySerialId(slot.characterSerialId) is not { } hero)
            return row with { Subtitle = "Empire.ConstructionPanel.Builder.Idle".Translate(), ShouldShowNotification = true };

        row = row with { Title = "Empire.ConstructionPanel.Training.HeroTitle".Translate(("heroName", hero.DisplayName), ("level", hero.DisplayLevel)) };
        // Training needs both a further level and at least 1 missing experience point. A hero at
        // his level cap therefore gets the completed row, like one who can level up. Progress is a
        // delegate, so its values are read anew on each call, and Math.Max keeps the total at 1 or
        // more.
        return hero is { HasMoreLevels: true, ExperienceNeededForNextLevel: >= 1 }
            ? row with
            {
                Progress = () => new EmpireAnimatedSlider.Snapshot(Math.Max(1, hero.ExperienceForNextLevel),
                hero.ExperienceTowardsNextLevel, training.GetSecondsToLevelUp(hero))
            }
            : row with
            {
                Subtitle = "Empire.ConstructionPanel.Production.Completed".Translate(),
                ActionButtonVisuals = ActionButtonVisuals.Completed,
                ShouldShowNotification = true
            };
    }

    void NotifyChanged() => signals.TryFire(new ConstructionPanelRowsChangedSignal());
}
