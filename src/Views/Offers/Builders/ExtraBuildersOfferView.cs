/*
 * Presents two ways to get another builder: the offer's own panel, bought through the checkout,
 * and hiring for some hours with diamonds. UpdatePayload stores the request and fills both parts.
 * Either way ends in Finish, which closes the popup and runs the request's action.
 */
using Engine;
using Engine.Typography;
using Game.Analytics;
using Game.Empire.Builders;
using Game.Empire.Catalogue;
using Game.Kit;
using Game.Offers.Panels;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Shop;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Offers.Builders;

/// The offer for a second builder that the popup shows, and the action after its purchase.
public sealed record ExtraBuilderOfferRequest(IBaseOfferPanelViewModel Offer, Action? OnBuilderPurchased);

/// Sells a second builder, permanently or for some hours.
public sealed class ExtraBuildersOfferView : ModalPopup, IUIControllerView<ExtraBuilderOfferRequest>
{
    [Inject] readonly IOfferPanelTemplateFactory panels = null!;
    [Inject] readonly Checkout checkout = null!;
    [Inject] readonly ExtraBuildersOfferUIController builderOffer = null!;
    [Inject] readonly IEmpireConfigProvider config = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;
    ExtraBuilderOfferRequest? request;

    public required SceneObject offerPanel { get; init; }
    public required ActionButton buyWithDiamondsButton { get; init; }
    public required Label buyWithDiamondsDescription { get; init; }

    public void UpdatePayload(ExtraBuilderOfferRequest payload)
    {
        request = payload;
        // The container is cleared first, so that showing another request replaces the earlier
        // panel instead of adding a second one.
        var panel = (IShopOfferPanel)panels.Templates[panels.TemplateFor(payload.Offer)].Create(offerPanel.Clear());
        panel.ShowOffer(payload.Offer, checkout.PurchaseIAP);
        // The same shortened duration is used in the description and on the button, and like the
        // price it comes from the configuration, not from the offer.
        var duration = GameConsts.Empire.FormatHiredBuilderDuration(config.BuilderForHireDurationMinutes, shorten: true);
        buyWithDiamondsDescription.Text = "Empire.ExtraBuilderOffer.Diamonds.Description".Translate(("duration", duration));
        buyWithDiamondsButton.TopText = "Empire.ExtraBuilderOffer.Diamonds.ButtonTopText".Translate(("duration", duration));
        buyWithDiamondsButton.ShowPrice("diamond", config.BuilderForHireDiamondCost.ToGameString());
        analytics.ReportOfferPopup(payload.Offer.AnalyticsId);
    }

    /// <summary>
    /// Finish is passed on as a callback, so the popup stays open while the hiring is being
    /// confirmed.
    /// </summary>
    protected override void OnCreate() => buyWithDiamondsButton.Clicked += () => builderOffer.AskToHire(Finish);

    protected override void OnEnable()
    {
        ListenWhileOn<ShopPurchasedSuccessfullySignal>(purchase =>
        {
            // The signal also reports other purchases in the shop, and those must neither close
            // this popup nor run the builder action.
            if (purchase.item is Offer { IsExtraBuilderOffer: true }) Finish();
        });
    }

    void Finish()
    {
        // The popup is closed before the action runs, so the action can rely on the closing having
        // been requested already.
        CloseIfShowing();
        request?.OnBuilderPurchased?.Invoke();
    }
}
