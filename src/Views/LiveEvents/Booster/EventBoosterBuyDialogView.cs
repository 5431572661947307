/*
 * Shows a live event's booster for sale and closes itself once it is bought or the event ends.
 * UpdatePayload fills the view model and then Refresh copies its state to the widgets; the toggle
 * takes the same path through SetDoubleRewardsSelected. The view model must be initialized before
 * Refresh, which reads everything from it. Buying goes through Checkout, and the dialog learns of
 * the success from a signal, not from the call. The static scene class below builds the widgets
 * and hands them to the view.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Shop;
using Infrastructure.Clocks;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.LiveEvents.Booster;

/// Sells the booster of a live event, which unlocks additional rewards. The player can also buy a variant that doubles these rewards.
public sealed class EventBoosterBuyDialogView : ModalPopup, IUIControllerView<LiveEvent>
{
    [Inject] readonly EventBoosterBuyDialogViewModel viewModel = null!;
    [Inject] readonly Checkout checkout = null!;
    [Inject] readonly IEventScheduler scheduler = null!;
    [Inject] readonly ITimeProvider clock = null!;

    public required SceneObject titlePlace { get; init; }
    public required Label description { get; init; }
    public required SceneObject lastDay { get; init; }
    public required RewardsPanel allRewards { get; init; }
    public required RewardsPanel eligibleRewards { get; init; }
    /// <summary>
    /// Holds the heading and the panel of eligibleRewards, so that both disappear together when
    /// there is nothing to collect yet.
    /// </summary>
    public required SceneObject eligiblePart { get; init; }
    public required SceneObject doubleRewardsContainer { get; init; }
    public required Toggle doubleRewardsToggle { get; init; }
    public required ActionButton purchaseButton { get; init; }

    public override bool IsSingleInstance => true;

    /// <summary>
    /// Only the event is kept. Loading goes through UpdatePayload, whose Init resets the selection,
    /// so a restored dialog starts with single rewards.
    /// </summary>
    public override object? SaveState() => viewModel.CurrentEvent;
    public override void LoadState(object state) => UpdatePayload((LiveEvent)state);

    public void UpdatePayload(LiveEvent payload)
    {
        viewModel.Init(payload);
        // Passed as a function that reads the clock at each call, so the remaining time isn't
        // fixed at the moment of opening.
        lastDay.ShowLastDay(() => payload.EndTime.LocalSecondsUntilTimestamp(clock));
        Refresh();
    }

    protected override void OnCreate()
    {
        purchaseButton.Clicked += Buy;
        doubleRewardsToggle.Changed += isOn =>
        {
            // Must come before Refresh: it refills both reward lists with factor 2 or 1 and
            // decides which offer, title and price are then shown.
            viewModel.SetDoubleRewardsSelected(isOn);
            Refresh();
        };
    }

    protected override void OnEnable()
    {
        ListenWhileOn<ShopPurchasedSuccessfullySignal>(purchase =>
        {
            // Either offer closes the dialog, whichever is selected by now. Without the null
            // check, a purchase without an item would equal a missing offer and close it, too.
            if (purchase.item is { } item && (item == viewModel.Offer || item == viewModel.DoubleOffer)) CloseIfShowing();
        });
        if (viewModel.CurrentEvent is { } boosted) scheduler.Schedule(new(boosted.EndTime.localTimeFromTimestamp(), CloseIfShowing));
    }

    protected override void OnDisable() => scheduler.Reset();

    /// Buys the booster, which unlocks additional rewards of a live event. There is no further confirmation, since the dialog already shows its content and
    /// price.
    void Buy()
    {
        // SelectedOffer falls back to the single offer if the double one can't be bought, so it is
        // null only if that fallback is missing, too.
        if (viewModel.SelectedOffer is { } offer) checkout.TryPurchase(offer);
        else CharacterAlertDialog.LoadErrorDialog("Shop.ShopUnavailableError".Translate());
    }

    void Refresh()
    {
        // Cleared first, since Refresh runs repeatedly and would otherwise add another ribbon each
        // time.
        titlePlace.Clear().Ribbon(viewModel.ScreenTitle, textSize: 44).Fill();
        description.Text = "LiveEvents.Booster.PurchaseDialog.Description".Translate();
        allRewards.ShowRewards(viewModel.AllRewards, options: new() { shouldSortRewards = true });
        if (eligiblePart.SetActiveState(viewModel.EligibleRewards.Count > 0))
            eligibleRewards.ShowRewards(viewModel.EligibleRewards, options: new() { shouldSortRewards = true });
        // Refresh also runs from the toggle's Changed handler, so the value is set quietly:
        // raising Changed here would lead back into Refresh.
        if (doubleRewardsContainer.SetActiveState(viewModel.IsDoubleRewardsAvailable)) doubleRewardsToggle.SetQuietly(viewModel.IsDoubleRewardsSelected);
        if (viewModel.SelectedOffer is { } offer) purchaseButton.ShowPrice(PriceStyleSelector.Icon(offer), PurchaseService.GetPrice(offer).ToGameString());
        else purchaseButton.ShowPrice(null, null);
    }
}

public static class EventBoosterBuyDialogScene
{
    /// <summary>
    /// The controller opens the dialog by this name and SceneBuilder registers Build under it, so
    /// both must use the same constant.
    /// </summary>
    public const string Name = "EventBoosterBuyDialogScene";

    [SceneBuilder(Name)]
    public static EventBoosterBuyDialogView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Column(spacing: 14).Center(660, 0).Pops();
        dialog.Padding = new(Top: 84, Bottom: 34);
        dialog.Frame().BlockTouches().Free().Fill();
        var title = dialog.Child("Title").Free().Top(560, 115, y: -48);
        var description = dialog.Text("", TextStyles.Body(26)).Wrapped().AutoSize(18).Top(580, 70);
        var lastDay = dialog.Child("LastDay").Top(580, 44);
        // The part around these rewards is discarded because it is always visible, unlike the one
        // of the eligible rewards below.
        var all = Goods("LiveEvents.Booster.PurchaseDialog.AllRewards", height: 272, isSideways: false, out _);
        var earned = Goods("LiveEvents.Booster.PurchaseDialog.EligibleRewards", height: 136, isSideways: true, out var eligible);
        var twice = dialog.Child("DoubleRewards").Top(560, 66);
        twice.Text("LiveEvents.Booster.PurchaseDialog.DoubleRewards", TextStyles.Strong(27)).Aligned(Align.Start).AutoSize(18).Left(420, 60, x: 10);
        return root.Add(new EventBoosterBuyDialogView
        {
            background = backdrop.Touchable(),
            titlePlace = title,
            description = description,
            lastDay = lastDay,
            allRewards = all,
            eligibleRewards = earned,
            eligiblePart = eligible,
            doubleRewardsContainer = twice,
            doubleRewardsToggle = twice.Switch().Right(x: -10),
            purchaseButton = dialog.ActionButton("Shop.BuyNow", Palette.Green).Top(420, 104),
            closeButton = dialog.CloseButton().Free(),
        });

        RewardsPanel Goods(string name, float height, bool isSideways, out SceneObject part)
        {
            // The extra 38 hold the heading of 32 and a gap of 6. For example, a field of 272
            // gives a part of 310.
            part = dialog.Child("Goods").Top(600, height + 38);
            part.Text(name, TextStyles.Quiet(23)).AutoSize(16).Top(580, 32);
            return part.SunkField().Bottom(600, height).RewardsPanel(cellSize: 94, isSideways, spacing: 10).Fill(sides: 12, ends: 6);
        }
    }
}
