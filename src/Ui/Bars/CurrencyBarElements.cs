using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Currencies;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Timers;

namespace Game.Bars;

public static class CurrencyBarElements
{
    /// The width at the left end of a currency bar that is covered by the currency's icon.
    internal const float IconRoom = 42;

    extension(ISceneElement parent)
    {
        /// Creates a bar with the player's amount of a currency. Without `info`, Init must be called to select the currency. The icon protrudes on the left,
        /// and the timer for currencies that regenerate is below the bar.
        public CurrencyBar CurrencyBar(CurrencyBarInfo? info = null)
        {
            var root = new SceneObject("CurrencyBar").Center(163, 47);
            var timer = root.Paint(new CaptionBackground()).Below(112, 28, gap: -2).Hidden();
            var pill = root.Paint(new Pill()).Fill();
            var plus = pill.Paint(new PlusButtonBackground()).Right(40, 47).Hidden();
            plus.Icon("plus", 27);
            var bar = root.Add(new CurrencyBar
            {
                currencyImage = pill.Child("Icon").Add(new SpriteGraphic()).Left(56, 56, x: -13),
                currencyTextField = pill.Text("", TextStyles.Bright(23)).AutoSize(16).Fill(),
                button = pill.Clickable(),
                plusImage = plus.Object,
                rechargeTimer = timer.Object.Add(
                    new TextTimerVisuals { displayText = timer.Text("", TextStyles.Bright(20)).AutoSize(16).Fill(), digitalClockFormat = true }),
            });
            if (info is not null) bar.Init(info);
            parent.Object.Add(root);
            return bar;
        }
    }
}
