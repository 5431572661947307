using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Bars;
using Game.GetMore;
using Game.Kit;
using Game.Offers;
using Game.Passes;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Shop;

/// Asks for confirmation before a purchase. For some products, the amount can be selected.
public sealed class ShopPurchaseConfirmationDialogView : ModalPopup, IUIControllerView<ShopPurchaseConfirmationDialogViewModel>
{
    const int BigSpendConfirmationThreshold = 5000;

    [Inject] readonly Checkout checkout = null!;
    [Inject] readonly PurchaseService purchases = null!;
    [Inject] readonly IPassManagerProvider passes = null!;
    ShopPurchaseConfirmationDialogViewModel viewModel = null!;
    int? season;

    public required SceneObject titlePlace { get; init; }
    public required RewardsPanel rewardsPanel { get; init; }
    public required Label descriptionText { get; init; }
    public required SceneObject lastDay { get; init; }
    public required AmountPicker amountPicker { get; init; }
    public required ActionButton confirmButton { get; init; }
    public required TopPanelController currencyPanel { get; init; }

    IAPBase Item => viewModel.Item;

    /// The season of the pass that the offer sells, since the same offer is reused for the next one. Null if it sells no pass.
    int? Season => Pass?.GetCycleNumber();

    IBattlePassManager? Pass => (Item as Offer)?.TryGetPassType() is { } pass ? passes.GetManager(pass) : null;

    int Amount => amountPicker.Object.ActiveSelf ? amountPicker.ViewModel.Amount : 1;

    public void UpdatePayload(ShopPurchaseConfirmationDialogViewModel payload)
    {
        viewModel = payload;
        season = Season;
        titlePlace.Clear().Ribbon(payload.TitleText, textSize: 44).Fill();
        descriptionText.RichText = payload.DescriptionText;
        descriptionText.Object.SetActive(payload.DescriptionText != "");
        lastDay.ShowLastDay(Pass is { } pass ? pass.GetSecondsToCurrentCycleEnd : null);
        currencyPanel.UpdateState(ltr: null, [PriceStyleSelector.Currency(Item)]);

        var most = purchases.GetMostAtOnce(Item);
        amountPicker.Object.SetActive(most > 1);
        amountPicker.ViewModel.Setup(jumpSize: 1, most, minAmount: 1, startingAmount: 1);
        Refresh();
    }

    protected override void OnCreate()
    {
        confirmButton.Clicked += Confirm;
        amountPicker.ViewModel.OnAmountChanged += Refresh;
    }

    protected override void OnEnable()
    {
        ListenWhileOn<ShopPurchasedSuccessfullySignal>(CloseIfShowing);
        if (LocalPlayer is { } player) ListenWhileOn(() => player.onPlayerGoldChanged += ShowPrice, () => player.onPlayerGoldChanged -= ShowPrice);
    }

    /// Closes the dialog if the product is no longer available.
    protected override void OnGainedFocus()
    {
        if (Item.IsOnSale(quantity: 1) && Season == season) Refresh();
        else CloseIfShowing();
    }

    void Refresh()
    {
        rewardsPanel.ShowRewards(PurchaseService.Multiply(Item.allRewards, Amount));
        ShowPrice();
    }

    /// Updates the price for the selected amount of a shop item on the button that confirms the purchase. The button has another colour if the player can't
    /// pay the price.
    void ShowPrice()
    {
        confirmButton.Color = PriceStyleSelector.GetColor(Item);
        confirmButton.ShowPrice(PriceStyleSelector.Icon(Item), PurchaseService.GetPrice(Item, Amount).ToGameString(), purchases.CanPay(Item, Amount));
    }

    void Confirm()
    {
        var (amount, total) = (Amount, PurchaseService.GetPrice(Item, Amount));
        if (amount == 1 || total <= BigSpendConfirmationThreshold || Item.currency != PurchaseCurrency.Diamonds) Buy(amount);
        else
        {
            // a single package can contain thousands of an item
            var count = PurchaseService.Multiply(Item.Rewards, amount) is [var goods] ? goods.amount : amount;
            var dialog = CharacterAlertDialog.LoadDialog(
                "Shop.BulkPurchaseConfirmMessage".Translate(("amount", count.ToGameString()),
                    ("resourceName", viewModel.TitleText), ("diamonds", total.ToGameString())),
                "General.Confirm".Translate(), "Ok", "Cancel", CharacterAlertDialog.DialogSentiment.Positive).RequireClick();
            dialog.onAccept += () => Buy(amount);
            SetAlertDialog(dialog);
        }
    }

    void Buy(int amount)
    {
        if (Season == season) checkout.TryPurchase(Item, amount);
        else CharacterAlertDialog.LoadErrorDialog(GameConsts.Shop.PURCHASE_FAILED_MESSAGE(PurchaseFailureReason.ProductUnavailable)!);
        if (!purchases.IsAvailable(Item)) CloseIfShowing();       // otherwise the dialog would offer the same product again
    }
}
