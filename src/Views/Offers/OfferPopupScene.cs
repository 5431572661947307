/*
 * Builds the popup for a single offer, with a blurred backdrop and a currency panel for diamonds.
 * The container for the offer stays empty here, since OfferScreenView creates a fitting panel for
 * each payload.
 */
using Engine;
using Engine.Building;
using Game.Bars;
using Game.Currencies;
using Game.Kit;

namespace Game.Offers;

public static class OfferPopupScene
{
    public const string Name = "OfferPopupScene";

    [SceneBuilder(Name)]
    public static OfferScreenView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        return root.Add(new OfferScreenView
        {
            background = backdrop,
            offerPanelContainer = root.Child("Panel").Fill(sides: 12, ends: 150),
            currencyPanel = root.CurrencyPanel(right: [TopPanelCurrency.Diamond]),
        });
    }
}
