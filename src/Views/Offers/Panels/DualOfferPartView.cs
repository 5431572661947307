/*
 * Presents one product of a two-offer panel with its icon, texts, rewards and price. Build creates
 * an empty card, and Setup fills it and stores the product's view model with the callback that the
 * button invokes. Setup can be repeated, as it replaces the contents and adds no handlers.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Shop;
using Infrastructure.Formatting;

namespace Game.Offers.Panels;

public sealed class DualOfferPartView : Component
{
    DualOfferPartViewModel? viewModel;
    Action<Offer>? purchased;

    public required Engine.Drawing.SpriteGraphic topIcon { get; init; }
    public required Label title { get; init; }
    public required Label description { get; init; }
    public required OfferPanelRewardsGalleryView gallery { get; init; }
    public required SimpleBadgeView badge { get; init; }
    public required ActionButton purchaseButton { get; init; }

    /// <summary>
    /// The upper parts are placed from the top and the lower ones from the bottom, so the card's
    /// height decides whether they meet. At 700, the description ends at 430 and the gallery starts
    /// at 700 - 254 = 446.
    /// </summary>
    public static DualOfferPartView Build(SceneObject place, bool isBetter)
    {
        var card = place.Card(isBetter).Fill();
        return place.Add(new DualOfferPartView
        {
            topIcon = card.Icon("", 130).Top(130, 130, y: 18),
            title = card.Text("", TextStyles.Strong(30)).Wrapped().AutoSize(18).Top(280, 70, y: 152),
            description = card.Text("", TextStyles.Body(22)).Rich().Wrapped().AutoSize(15).Aligned(Align.Middle, Align.Start).Top(274, 200, y: 230),
            gallery = OfferPanelRewardsGalleryView.Build(card, largestCell: 84).Bottom(280, 130, y: 124),
            badge = card.Tag("", isBetter ? Palette.Red : Palette.Blue).Top(y: -18),
            purchaseButton = card.ActionButton("", Palette.Yellow, textSize: 32).Bottom(270, 92, y: 18),
        });
    }

    public void Setup(DualOfferPartViewModel part, Action<Offer> onPurchase)
    {
        (viewModel, purchased) = (part, onPurchase);
        topIcon.ShowIcon(part.TopIcon);
        title.Says(part.LocalizedTitle);
        description.RichText = part.LocalizedDescription;
        gallery.Init(part.Rewards);
        // An empty text hides the badge, and Init is then skipped.
        if (badge.Object.SetActiveState(part.LocalizedBadgeText != "")) badge.Init(part.LocalizedBadgeText, Palette.Red);
        purchaseButton.TopText = part.LocalizedButtonTopText;
        purchaseButton.Color = PriceStyleSelector.GetColor(part.Product);
        purchaseButton.ShowPrice(PriceStyleSelector.Icon(part.Product), PurchaseService.GetPrice(part.Product).ToGameString());
    }

    /// <summary>
    /// Looks up the callback and the product when clicked, so the latest Setup counts.
    /// </summary>
    protected override void OnCreate() => purchaseButton.Clicked += () => purchased?.Invoke(viewModel!.Product);
}
