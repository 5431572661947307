/*
 * Holds which speed-up item is selected for a construction, and how many, and uses items through
 * the service, after a confirmation where one is due. Init must come first, because the limits and
 * the automatic choice depend on the structure. New selections pass through Select, which stores
 * them and raises OnRefreshNeeded for the view. After items have been used, the best choice is
 * calculated anew.
 */
using Game.Empire.Buildings;
using Game.Notifications;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Empire.Builders;

/// The selected speed-up items for a construction, and the confirmations before they are used.
public sealed class ConstructionSpeedupPopupViewModel(
    ConstructionSpeedupItemService speedups, IConfirmationDialogHelper confirmations, IProjectContextSignalBus signals,
    IUIController<ConstructionSpeedupQuickUseConfirmationState> quickUse)
{
    /// <summary>
    /// Two keys, so that skipping one confirmation leaves the other in place. The quick-use dialog
    /// saves the second one itself.
    /// </summary>
    public const string OVERSPEND_CONFIRMATION_PREF_KEY = "ConstructionSpeedupOverspend", QUICK_USE_PREF_KEY = "ConstructionSpeedupQuickUse";

    public event Action? OnRefreshNeeded;

    public IStructureManager StructureManager { get; private set; } = null!;
    public SpeedupItemStack Selection { get; private set; }

    public IReadOnlyList<SpeedupItemStack> Owned => speedups.Owned;
    /// <summary>
    /// Depends on the selected item, so it can change with each selection.
    /// </summary>
    public int MaxUsable => speedups.MaxUsable(StructureManager, Selection.ItemId);
    public bool IsOverspending => speedups.IsOverspending(StructureManager, Selection);

    public void Init(IStructureManager structureManager)
    {
        StructureManager = structureManager;
        AutoSelectBestItem();
    }

    public void AutoSelectBestItem() => Select(speedups.BestChoice(StructureManager));

    /// Keeps the selected speed-up items while the player owns enough of them, since the inventory also changes when mines produce something.
    public void OnInventoryChanged()
    {
        // With 3 selected, a drop from 5 owned to 4 keeps the selection and only refreshes, while
        // a drop to 2 makes a new choice.
        if (Owned.Any(items => items.ItemId == Selection.ItemId && items.Amount >= Selection.Amount)) OnRefreshNeeded?.Invoke();
        else AutoSelectBestItem();
    }

    /// <summary>
    /// Takes the maximum for the new item id. The MaxUsable property would still answer for the
    /// previous selection.
    /// </summary>
    public void OnItemTypeSelected(int itemId) => Select(new(itemId, speedups.MaxUsable(StructureManager, itemId)));
    /// <summary>
    /// With a maximum of 5, 6 becomes 5 and -1 becomes 0. Math.Clamp throws if the maximum is below
    /// 0, so the service must not return a negative one.
    /// </summary>
    public void SetCurrentlySelectedAmount(int amount) => Select(Selection with { Amount = Math.Clamp(amount, 0, MaxUsable) });

    public void UseSelectedItems()
    {
        // Copied because the inventory can change Selection while the dialog is open. Accepting
        // then still uses the amount the player was asked about.
        var (structure, choice) = (StructureManager, Selection);
        if (!IsOverspending) Use(choice);
        else confirmations.LoadSkippableConfirmationDialog(
            "Empire.ConstructionSpeedup.Overspend.Confirmation.Message".Translate(), OVERSPEND_CONFIRMATION_PREF_KEY,
            onAccept: () => Use(choice), "Empire.ConstructionSpeedup.Overspend.Confirmation.Title".Translate())?.KeepOpenWhile(()
                => structure.IsUnderConstruction);
    }

    public void QuickUseButtonClicked()
    {
        // The pattern needs at least one element, so both null and an empty plan end here.
        if (speedups.PlanQuickUse(StructureManager) is not [_, ..] plan) return;
        // The plan only supplies the rewards and the total time for the dialog. QuickUse doesn't
        // receive it and leaves the choice of items to the service.
        if (confirmations.ShouldSkipConfirmation(QUICK_USE_PREF_KEY)) QuickUse();
        else quickUse.Show(new(StructureManager, [.. plan.Select(items => items.ToReward())], plan.Sum(items => items.Seconds), QuickUse)).Forget();
    }

    void Select(SpeedupItemStack choice)
    {
        Selection = choice;
        OnRefreshNeeded?.Invoke();
    }

    void Use(SpeedupItemStack choice)
    {
        // If the service refuses, there is no notification and the selection stays as it is.
        if (!speedups.Use(StructureManager, choice)) return;
        var duration = GameConsts.Empire.FormatConstructionSpeedupDuration(choice.ItemId, shorten: true).ToLower(Texts.Language.GetCulture());
        // The duration is already a separate part of the message, so the name gets an empty one,
        // and Trim removes a space left at either end.
        var name = "Consumable.ConstructionSpeedup.Name".Translate(("duration", "")).Trim();
        var message = "General.ItemUsed.Text".Translate(("duration", duration), ("itemName", name), ("amount", choice.Amount));
        signals.TryFire(new PresentSimpleNotificationSignal("", message, choice.ToReward().itemData?.iconRef ?? EmpireUIConfig.ConstructionSpeedupIcon));
        AutoSelectBestItem();
    }

    void QuickUse()
    {
        if (speedups.QuickUse(StructureManager)) AutoSelectBestItem();
    }
}
