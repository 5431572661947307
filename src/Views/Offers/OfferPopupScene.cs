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
        root.Fill();
        var veil = root.Veil().Touchable();
        return root.Add(new OfferScreenView
        {
            background = veil,
            offerPanelContainer = root.Child("Panel").Fill(sides: 12, ends: 150),
            purse = root.Purse(right: [TopPanelCurrency.Diamond]),
        });
    }
}
