using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Shop;
using Game.Widgets.Timers;
using Infrastructure.Formatting;

namespace Game.Offers.Panels;

/// Two offers side by side, of which the second has more in it.
public sealed class DualOfferPanelView : AbstractOfferPanelView<DualOffersPanelViewModel>
{
    public required DualOfferPartView baseOfferView { get; init; }
    public required DualOfferPartView desiredOfferView { get; init; }
    public required Label headerTitle { get; init; }
    public required TextTimerVisuals mainTimerVisuals { get; init; }

    public static DualOfferPanelView Build(SceneObject root)
    {
        root.Top(OfferPanelWords.Width, 868);
        var scenery = root.Scenery();
        return root.Add(new DualOfferPanelView
        {
            background = scenery,
            giftButtons = [],
            headerTitle = root.Text("", Letters.Title(46)).AutoSize(26).Top(600, 64, y: 14),
            mainTimerVisuals = root.Countdown().Top(y: 80),
            baseOfferView = DualOfferPartView.Build(root.Child("Base").Tall(306, top: 146, bottom: 22).Move(x: -161), isBetter: false),
            desiredOfferView = DualOfferPartView.Build(root.Child("Desired").Tall(306, top: 146, bottom: 22).Move(x: 161), isBetter: true),
        });
    }

    protected override bool IsAbout(DualOffersPanelViewModel shown, Offer offer) =>
        offer.Id == shown.BaseOfferPartViewModel.Product.Id || offer.Id == shown.DesiredOfferPartViewModel.Product.Id;

    protected override void Show(DualOffersPanelViewModel offers)
    {
        headerTitle.Says(offers.Title);
        if (mainTimerVisuals.Object.SetActiveState(offers is { IsIndefinite: false, EndTime: > 0 }))
            mainTimerVisuals.SetRefreshMethod(() => offers.GetRemainingSeconds, isStrict: true, onTimerFinished: offers.HandleOfferFinished);
        baseOfferView.Setup(offers.BaseOfferPartViewModel, Buy);
        desiredOfferView.Setup(offers.DesiredOfferPartViewModel, Buy);
    }
}

public sealed class DualOfferPartView : Component
{
    DualOfferPartViewModel? viewModel;
    Action<Offer>? purchased;

    public required Engine.Drawing.Painting topIcon { get; init; }
    public required Label title { get; init; }
    public required Label description { get; init; }
    public required OfferPanelRewardsGalleryView gallery { get; init; }
    public required SimpleBadgeView badge { get; init; }
    public required ActionButton purchaseButton { get; init; }

    public static DualOfferPartView Build(SceneObject place, bool isBetter)
    {
        var card = place.Card(isBetter).Fill();
        return place.Add(new DualOfferPartView
        {
            topIcon = card.Icon("", 130).Top(130, 130, y: 18),
            title = card.Text("", Letters.Strong(30)).Wrapped().AutoSize(18).Top(280, 70, y: 152),
            description = card.Text("", Letters.Body(22)).Rich().Wrapped().AutoSize(15).Aligned(Align.Middle, Align.Start).Top(274, 200, y: 230),
            gallery = OfferPanelRewardsGalleryView.Build(card, largestCell: 84).Bottom(280, 130, y: 124),
            badge = card.Tag("", isBetter ? Palette.Red : Palette.Blue).Top(y: -18),
            purchaseButton = card.ActionButton("", isBetter ? Palette.Yellow : Palette.Green, textSize: 32).Bottom(270, 92, y: 18),
        });
    }

    public void Setup(DualOfferPartViewModel part, Action<Offer> onPurchase)
    {
        (viewModel, purchased) = (part, onPurchase);
        topIcon.ShowIcon(part.TopIcon);
        title.Says(part.LocalizedTitle);
        description.RichText = part.LocalizedDescription;
        gallery.Init(part.Rewards);
        if (badge.Object.SetActiveState(part.LocalizedBadgeText != "")) badge.Init(part.LocalizedBadgeText, Palette.Red);
        purchaseButton.TopText = part.LocalizedButtonTopText;
        purchaseButton.ShowPrice(PriceLook.Icon(part.Product), PurchaseService.GetPrice(part.Product).ToGameString());
    }

    protected override void OnCreate() => purchaseButton.Clicked += () => purchased?.Invoke(viewModel!.Product);
}
