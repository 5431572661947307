/*
 * Builds a price button, and the icon and amount of one currency in it. The button starts without
 * text, and CurrenciesCostButton.Refresh adds slots beside its label when a price has more
 * currencies than there are slots.
 */
using Engine;
using Engine.Building;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Kit;

namespace Game.Widgets.Prices;

public static class PriceElements
{
    extension(ISceneElement parent)
    {
        public CurrenciesCostButton CurrenciesCostButton(RgbColor rgbColor, float textSize = 30)
        {
            var button = parent.ActionButton("", rgbColor, textSize);
            return button.Object.Add(new CurrenciesCostButton { button = button });
        }

        internal CurrencyButtonSlot CurrencyButtonSlot(TextStyle textStyle)
        {
            // The measures follow the text: size 30 gives a spacing of 3 and an icon of 39 by 39.
            var row = parent.Child("CurrencyButtonSlot").Add(new Row { Spacing = textStyle.Size * .1f, FitsContent = true }).Center(0, textStyle.LineHeight);
            return row.Object.Add(new CurrencyButtonSlot
            {
                image = row.Paint("Item", (_, _) => { })
                .Center(textStyle.Size * 1.3f, textStyle.Size * 1.3f),
                label = row.Text("", textStyle).Rich()
            });
        }
    }
}
