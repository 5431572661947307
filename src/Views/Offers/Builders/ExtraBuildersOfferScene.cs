/*
 * Builds the popup that sells an extra builder, with an area for the offer's panel above a card
 * for hiring one with diamonds. The offer area and the texts on the card start empty, since
 * ExtraBuildersOfferView fills them in UpdatePayload.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.Offers.Panels;
using Game.Shop;

namespace Game.Offers.Builders;

public static class ExtraBuildersOfferScene
{
    public const string Name = "ExtraBuildersOfferScene";

    [SceneBuilder(Name)]
    public static ExtraBuildersOfferView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Child("Builders").Center(OfferPanelElements.Width, 660).Pops();
        // With 190 for this card and 430 for the offer, 40 of the dialog's height of 660 remain
        // between them.
        var hours = dialog.Card().Bottom(OfferPanelElements.Width, 190);
        return root.Add(new ExtraBuildersOfferView
        {
            background = backdrop,
            closeButton = dialog.CloseButton().TopRight(x: 12, y: -58),
            offerPanel = dialog.Child("Offer").Top(OfferPanelElements.Width, 430),
            buyWithDiamondsDescription = hours.Text("", TextStyles.Body(26)).Wrapped().AutoSize(18).Left(330, 130, x: 28),
            buyWithDiamondsButton = hours.ActionButton("", PurchaseCurrency.Diamonds.ButtonColor(), textSize: 36).Right(260, 110, x: -24),
        });
    }
}
