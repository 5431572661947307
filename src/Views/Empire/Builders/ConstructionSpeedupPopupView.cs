/*
 * Shows a running construction and lets the player spend speed-up items or diamonds on it. Input
 * goes to the view model, which changes its selection and raises OnRefreshNeeded, and Refresh then
 * writes the new state to the widgets. UpdatePayload has to run before OnEnable, which already
 * reads the structure. While the view is on, inventory changes take the same path through the view
 * model.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Empire.Buildings;
using Game.GetMore;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Routing;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Empire.Builders;

public sealed record ConstructionSpeedupPopupPayload(IStructureManager Structure);

/// Shortens a construction by speed-up items, selected manually or automatically, or finishes it for diamonds.
public sealed class ConstructionSpeedupPopupView : ConstructionDialogBase, IUIControllerView<ConstructionSpeedupPopupPayload>
{
    static readonly GenericGetMoreRequestedSignal getMore = new(GetMoreType.ConstructionSpeedup, isInsufficientFunds: false);

    [Inject] readonly ConstructionSpeedupPopupViewModel viewModel = null!;
    [Inject] readonly ConstructionDiamondSkipService skips = null!;
    [Inject] readonly MapScreensManager router = null!;
    (SpeedupItemStack[] Owned, int Chosen) shownCells = ([], 0);

    public required EmpireAnimatedSlider constructionTimeSlider { get; init; }
    public required SceneObject itemsSelectionContainer { get; init; }
    public required SceneObject noItemContainer { get; init; }
    public required SceneObject selectionSlotsView { get; init; }
    public required Slider amountPicker { get; init; }
    public required Button lessButton { get; init; }
    public required Button moreButton { get; init; }
    public required Label amountText { get; init; }
    public required Label speedupDurationValueText { get; init; }
    public required ActionButton skipWithDiamondsButton { get; init; }
    public required ActionButton useButton { get; init; }
    public required ActionButton quickUseButton { get; init; }
    public required ActionButton getMoreEmptyStateButton { get; init; }

    public IStructureManager Structure => viewModel.StructureManager;

    /// <summary>
    /// Init raises OnRefreshNeeded, but nothing here listens before OnEnable, which is why OnEnable
    /// also refreshes by itself.
    /// </summary>
    public void UpdatePayload(ConstructionSpeedupPopupPayload payload) => viewModel.Init(payload.Structure);

    protected override void OnCreate()
    {
        amountPicker.Changed += amount => viewModel.SetCurrentlySelectedAmount((int)amount);
        // The view model clamps the amount, so no check is needed here. At 0 this asks for -1 and
        // gets 0 again.
        lessButton.Clicked += () => viewModel.SetCurrentlySelectedAmount(viewModel.Selection.Amount - 1);
        moreButton.Clicked += () => viewModel.SetCurrentlySelectedAmount(viewModel.Selection.Amount + 1);
        // The structure is read at the click, so this single subscription also works after a new
        // payload.
        skipWithDiamondsButton.Clicked += () => skips.RequestSkipRunningConstruction(Structure);
        useButton.Clicked += viewModel.UseSelectedItems;
        quickUseButton.Clicked += viewModel.QuickUseButtonClicked;
        getMoreEmptyStateButton.Clicked += () => router.Open(getMore);
    }

    protected override void OnEnable()
    {
        var player = LocalPlayer!;
        CloseWhenFinished(Structure);
        ListenWhileOn(() => viewModel.OnRefreshNeeded += Refresh, () => viewModel.OnRefreshNeeded -= Refresh);
        // The view model decides whether the selection survives the change, and raises
        // OnRefreshNeeded in either case.
        ListenWhileOn(() => player.onPlayerInventoryChanged += viewModel.OnInventoryChanged,
            () => player.onPlayerInventoryChanged -= viewModel.OnInventoryChanged);
        constructionTimeSlider.Bind(() => EmpireAnimatedSlider.Snapshot.Of(Structure));
        Refresh();
    }

    /// <summary>
    /// Writes the whole state of the view model to the widgets. The slider gets its maximum before
    /// its value, so that an amount above the old maximum already lies in the new range.
    /// </summary>
    void Refresh()
    {
        var (owned, chosen) = (viewModel.Owned, viewModel.Selection);
        var hasItems = itemsSelectionContainer.SetActiveState(owned.Count > 0);
        noItemContainer.SetActive(!hasItems);
        getMoreEmptyStateButton.Object.SetActive(!hasItems && router.HasRoute(getMore));
        // The button moves left to make room for a neighbour at x 152: quick use if there are
        // items, or "get more" if there is a route for it. With neither, it stands alone in the
        // middle.
        skipWithDiamondsButton.Object.Position = skipWithDiamondsButton.Object.Position with { X = hasItems || router.HasRoute(getMore) ? -152 : 0 };
        // Moving the slider from 3 to 4 changes neither the owned stacks nor the item id, so the
        // cells stay. The spread makes a new array, which keeps the remembered stacks independent
        // of the view model's list.
        if (chosen.ItemId != shownCells.Chosen || !owned.SequenceEqual(shownCells.Owned)) ShowCells([.. owned], chosen.ItemId);

        (amountPicker.Maximum, amountPicker.Value) = (viewModel.MaxUsable, chosen.Amount);
        amountText.Text = chosen.Amount.ToGameString();
        speedupDurationValueText.Text = TimeFormatter.DigitalClockFormatterWithDays(chosen.Seconds);
        speedupDurationValueText.Style = speedupDurationValueText.Style with { Color = viewModel.IsOverspending ? Palette.Worse : Palette.Better };
        // An amount of 0 is a valid selection, but there is nothing to use.
        useButton.Interactable = chosen.Amount > 0;
    }

    /// <summary>
    /// Remembers what is shown, then rebuilds the cells from scratch, with a ring around the chosen
    /// one.
    /// </summary>
    void ShowCells(SpeedupItemStack[] owned, int chosen)
    {
        shownCells = (owned, chosen);
        selectionSlotsView.Clear();
        foreach (var items in owned)
        {
            var slot = selectionSlotsView.Child("Slot").Center(100, 100);
            if (items.ItemId == chosen) slot.Paint(new SelectionRing()).Fill();
            slot.RewardCell(items.ToReward(), size: 100);
            // Each pass of the loop has its own variable, so every slot selects its own item. The
            // click leads back through Refresh, which replaces the slots if the selected item
            // changes.
            slot.Child("Speedup").Add(new TouchArea()).Fill().Clickable().Clicked += () => viewModel.OnItemTypeSelected(items.ItemId);
        }
    }
}
