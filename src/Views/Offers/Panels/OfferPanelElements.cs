using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Kit;
using Game.Shop;
using Infrastructure.Formatting;

namespace Game.Offers.Panels;

/// Creates the common parts of offer panels.
static class OfferPanelElements
{
    public const float Width = 672;

    extension(ISceneElement parent)
    {
        /// Creates the gift buttons at the upper edge of an offer's panel, above everything that was created before: one for each position that a gift can
        /// have. If the offer has an additional gift, only the button at its position is shown, and a click on it collects the gift.
        public IReadOnlyList<Button> AddGifts(int count) => [.. Enumerable.Range(0, count).Select(index => parent.Icon("gift", 72)
            .Top(72, 72, x: ((index + .5f) / count - .5f) * 560, y: -34).Wiggles(angle: 10, pause: 2).Clickable())];

        public SpriteGraphic Scenery() => parent.Child("Scenery").Add(new SpriteGraphic()).Fill();
    }

    extension(ActionButton button)
    {
        /// Shows the offer's price on its button, or a text such as "Collect" if there is nothing to pay.
        public void ShowOffer(OfferPanelViewModel offer)
        {
            var isPriced = offer.ShouldShowPurchaseButton;
            button.Object.SetActive(isPriced || offer.ShouldShowCollectButton);
            button.Interactable = offer.IsButtonInteractable;
            button.ShowPriceOf(offer, isPriced ? offer.FreeText : offer.CollectButtonLeftText, isPriced ? offer.BuyButtonTopText : "");
            if (isPriced && offer.IsAdGated) button.SetIcon("puppets");
        }

        public void ShowPriceOf(AbstractOfferPanelViewModel offer, string text, string topText)
        {
            (button.Text, button.TopText, button.Color) = (text, topText, text == "" ? PriceStyleSelector.GetColor(offer.Offer) : Palette.Yellow);
            button.ShowPrice(text == "" ? PriceStyleSelector.Icon(offer.Offer) : null, text == "" ? PurchaseService.GetPrice(offer.Offer).ToGameString()
                : null);
            button.IsDefault = text != "" && offer.Offer.currency != PurchaseCurrency.RewardedAd;
        }
    }
}
