/*
 * Builds the object tree of the energy popup and hands its parts to a new GetMoreEnergyPopup.
 * Texts and icons that depend on the energy type start out empty or provisional, and the popup
 * fills them in UpdatePayload and Refresh. The dialog, the sunken field and the button row are
 * made first, because the initializer places the popup's parts inside them.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Shop;
using Game.Widgets.Hints;
using Game.Widgets.Timers;
using Infrastructure.Localization;

namespace Game.GetMore;

public static class GetMoreEnergyPopupScene
{
    public const string Name = "GetMoreEnergyPopupScene";

    [SceneBuilder(Name)]
    public static GetMoreEnergyPopup Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        // The heights below have to fit into these 690 units: the field ends at 84 + 290 = 374,
        // the description spans 382 to 498, and the buttons start at 690 - 42 - 140 = 508.
        var place = root.Child("Dialog").Center(627, 690, y: -150).Pops();
        place.Child("Trader").Top(0, 0, y: 207).Adviser("mirza");
        var dialog = place.Frame().BlockTouches().Fill();
        var well = dialog.SunkField().Top(539, 290, y: 84);
        well.Paint(new Glow(0xFFFBE0, .9f)).Center(290, 270, y: 10);
        var timer = well.Row(spacing: 8).Bottom(520, 40, y: 16);
        var buttons = dialog.Row(spacing: 14).Bottom(539, 140, y: 42);
        // Created ahead of the popup because its label is set here once and the tooltip is
        // attached to it as a child. The row thus receives refill, ad and purchase in this order.
        var refill = CreateOptionButton(buttons, "Refill", "", Palette.Blue);
        refill.TopText = "Energy.UseRefill".Translate();

        return root.Add(new GetMoreEnergyPopup
        {
            background = backdrop,
            titlePlace = dialog.Child("Title").Top(533, 115, y: -48),
            closeButton = dialog.CloseButton(),
            energyImage = well.Icon("energy", 150).Top(150, 150, y: 14).Bobs(height: 6, seconds: 1.6f),
            currentEnergyText = well.Text("", TextStyles.Number(48)).Top(400, 64, y: 162),
            timerVisuals = timer.Object.Add(new TimerVisuals
            {
                timerIcon = timer.Icon("clock", 34),
                prependLabel = timer.Text("", TextStyles.Strong(22)),
                timeLabel = timer.Text("", TextStyles.Strong(22)),
            }),
            descriptionText = dialog.Text("", TextStyles.Body(26)).Wrapped().AutoSize(17).Top(539, 116, y: 382),
            useRefillButton = refill,
            noRefillsTooltip = refill.Child("Hint").Top(0, 0).Add(new TooltipHandler()),
            watchAdButton = CreateOptionButton(buttons, "WatchAd", "General.Watch", Palette.Purple, "puppets").Hidden(),
            buyEnergyButton = CreateOptionButton(buttons, "Buy", "", PurchaseCurrency.Diamonds.ButtonColor()),
            currencyPanel = root.CurrencyPanel([TopPanelCurrency.Diamond]),
        });
    }

    /// <summary>
    /// The width is given as 0 and left to Grows, so the row decides it; the height of 140 equals
    /// that of the row.
    /// </summary>
    static ActionButton CreateOptionButton(ISceneElement row, string name, string text, RgbColor rgbColor, string? icon = null)
    {
        var button = row.ActionButton(text, rgbColor, textSize: 38, icon).Center(0, 140).Grows();
        button.Object.Name = name;
        return button;
    }
}
