using Engine;
using Engine.Building;
using Game.Analytics;
using Game.Bars;
using Game.Kit;
using Game.Offers.Panels;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.Shop;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Offers;

/// Shows a single offer above the current screen, with the same panel as in the shop.
public sealed class OfferScreenView : ModalPopup, IUIControllerView<IBaseOfferPanelViewModel>
{
    [Inject] readonly IOfferPanelTemplateFactory panels = null!;
    [Inject] readonly IOfferPanelLayoutViewModelFactory viewModels = null!;
    [Inject] readonly IOffersManager offersManager = null!;
    [Inject] readonly Checkout checkout = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;
    [Inject] readonly MapScreensManager router = null!;
    IBaseOfferPanelViewModel? viewModel, shown;
    IShopOfferPanel? offerPanelView;
    IAPBase? closingItem;

    public required SceneObject offerPanelContainer { get; init; }
    public required TopPanelController currencyPanel { get; init; }

    public void UpdatePayload(IBaseOfferPanelViewModel payload)
    {
        (viewModel, shown) = (payload, InPopup(payload));
        closingItem = null;
        (payload as PackBuilderOfferPanelViewModel)?.ResetPackSelection();
        offerPanelContainer.Clear();
        var place = offerPanelContainer.Child("Offer").Center(OfferPanelElements.Width, payload.Height).Shrinks();
        offerPanelView = (IShopOfferPanel)panels.Templates[panels.TemplateFor(payload)].Create(place.Pops());
        offerPanelView.Object.SizeDelta = place.SizeDelta;
        offerPanelView.ShowOffer(shown, PurchaseIAP);
        place.CloseButton().TopRight(x: 12, y: -58).Clicked += backgroundTapped;
        analytics.ReportOfferPopup(payload.AnalyticsId);
    }

    /// Asks for confirmation if closing would discard the player's selection for a pack.
    public override void backgroundTapped()
    {
        if (alertDialog is null && viewModel is PackBuilderOfferPanelViewModel { ShouldShowPreCloseDialog: true }) AskBeforeClosing();
        else base.backgroundTapped();
    }

    protected override void OnEnable()
    {
        ListenWhileOn<ShopPurchasedSuccessfullySignal>(purchase =>
        {
            if (closingItem is not null && purchase.item == closingItem) CloseIfShowing();
        });
        ListenWhileOn(() => offersManager.OnShopOffersRefreshed += Refresh, () => offersManager.OnShopOffersRefreshed -= Refresh);
    }

    /// Resets the rewards that the player has selected for a pack. They would otherwise still be selected in the shop, which displays the same offer.
    protected override void OnScreenStop()
    {
        (viewModel as PackBuilderOfferPanelViewModel)?.ResetPackSelection();
        offerPanelContainer.Clear();
        offerPanelView = null;
    }

    /// Buys the offer in this popup, or opens the shop if the offer can only be bought there.
    void PurchaseIAP(IAPBase item)
    {
        if (viewModel is null || item is not Offer offer) return;
        var action = viewModel.GetOfferPopupPurchaseAction(offer);
        closingItem = action.shouldClose ? item : null;
        if (action.shouldPurchase) checkout.PurchaseIAP(item);
        else if (action.shouldClose) Close();
        if (action.shouldOpenShop) router.Open(new ShopRequestedSignal(new ShopScreenState { offerToFocus = viewModel }));
    }

    /// Updates the offer in the popup. Closes the popup if the offer has expired.
    void Refresh(IReadOnlyList<IBaseOfferPanelViewModel> offers)
    {
        if (viewModel is { IsExpired: true }) CloseIfShowing();
        else if (shown is not null) offerPanelView?.ShowOffer(shown, PurchaseIAP);
    }

    /// Adapts an offer to the popup. Free offers can only be collected in the shop, so their button leads there.
    IBaseOfferPanelViewModel InPopup(IBaseOfferPanelViewModel offer)
    {
        if (offer is not OfferPanelViewModel { IsFree: true, Designation: OfferDesignation.Shop } free) return offer;
        var own = viewModels.Create(free.Offer, OfferDesignation.Popup);
        return own.Init() ? own : offer;
    }

    void AskBeforeClosing()
    {
        var dialog = CharacterAlertDialog.LoadDialog(
            "PackBuilder.CloseDialog.Text".Translate(), "PackBuilder.CloseDialog.Title".Translate(),
            "General.Close".Translate(), "Cancel", CharacterAlertDialog.DialogSentiment.Negative);
        dialog.DisableDismissAndClose();
        dialog.onAccept += CloseIfShowing;
        SetAlertDialog(dialog);
    }
}
