/*
 * Builds the exchange dialog for potions and runes: three size cards with arrows between them, the
 * rate, the amount picker and the exchange button. It is the same for every kind of item, so
 * ExchangePotionsView adds the title, icons, texts and prices once it gets its payload.
 */
using Engine;
using Engine.Building;
using Game.Bars;
using Game.Currencies;
using Game.Kit;

namespace Game.GetMore;

public static class ExchangePotionsScene
{
    public const string Name = "ExchangePotionsScene";

    /// <summary>
    /// The distance between the centres of neighbouring cards. The cards stand at -200, 0 and 200,
    /// and the arrows halfway between them at -100 and 100. Both arrays run from left to right, and
    /// the view relies on that order: it casts a card's index to a size, and arrow n leads from
    /// card n to card n + 1.
    /// </summary>
    const float Step = 200;

    [SceneBuilder(Name)]
    public static ExchangePotionsView Build(SceneObject root)
    {
        root.CurrencyPanel([TopPanelCurrency.Gold]);
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Frame().BlockTouches().Center(650, 720, y: -10).Pops();
        var field = dialog.SunkField().Top(606, 240, y: 128);
        return root.Add(new ExchangePotionsView
        {
            background = backdrop,
            titlePlace = dialog.Child("Title").Top(560, 115, y: -48),
            closeButton = dialog.CloseButton(),
            instructionsText = dialog.Text("", TextStyles.Body(26)).AutoSize(18).Top(560, 44, y: 76),
            pickers = [.. Enumerable.Range(-1, 3).Select(index => MixerItemPicker.Build(field).Move(x: index * Step))],
            arrows = [.. new[] { -.5f, .5f }.Select(place => field.Icon("arrow", 46).Mirrored().Move(x: place * Step).Object)],
            exchangeRateText = dialog.Text("", TextStyles.Strong(26)).AutoSize(16).Top(590, 44, y: 384),
            amountPicker = AmountPicker.Build(dialog).Top(y: 446),
            exchangeButton = dialog.ActionButton("", Palette.Green).Bottom(380, 130, y: 40),
        });
    }
}
