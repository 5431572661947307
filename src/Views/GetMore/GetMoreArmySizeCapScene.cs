/*
 * Builds the dialog for raising the army cap: an adviser, a title place, a description, the
 * current and next cap with an arrow between them, and two buttons. GetMoreArmySizeCapScreen fills
 * in the texts and prices and hides the parts that don't apply.
 */
using Engine;
using Engine.Building;
using Game.Bars;
using Game.Currencies;
using Game.Kit;

namespace Game.GetMore;

public static class GetMoreArmySizeCapScene
{
    public const string Name = "GetMoreArmySizeCapScene";

    [SceneBuilder(Name)]
    public static GetMoreArmySizeCapScreen Build(SceneObject root)
    {
        root.CurrencyPanel([TopPanelCurrency.Gold, TopPanelCurrency.Diamond]);
        var backdrop = root.BlurBehind().Touchable();
        var place = root.Child("Dialog").Center(627, 480, y: -40).Pops();
        place.Child("Trader").Top(0, 0, y: 207).Adviser("mirza");
        var dialog = place.Frame().BlockTouches().Fill();
        var army = dialog.SunkField().Top(539, 130, y: 150);
        army.Icon("army", 92).Left(92, 92, x: 34);
        // The row follows the order of creation: current cap, arrow, then the upgraded cap, which
        // is added in the initializer below. Moving one of these calls changes the order on
        // screen.
        var caps = army.Row(spacing: 18).Center(330, 80, x: 50);
        var now = caps.Text("", TextStyles.Number(48));
        var arrow = caps.Icon("arrow", 40).Mirrored();
        // Both buttons start with a width of 0 and grow, so together they share 539 - 14 = 525.
        // The screen hides the gold button when the cap can't be bought.
        var buttons = dialog.Row(spacing: 14).Bottom(539, 109, y: 40);
        return root.Add(new GetMoreArmySizeCapScreen
        {
            background = backdrop,
            titlePlace = dialog.Child("Title").Top(533, 115, y: -48),
            closeButton = dialog.CloseButton(),
            descriptionText = dialog.Text("", TextStyles.Body(26)).Wrapped().AutoSize(18).Top(539, 70, y: 74),
            currentCap = now,
            separatorContainer = arrow.Object,
            upgradedCap = caps.Text("", TextStyles.Number(48) with { Color = Palette.Better }),
            purchaseWithGoldButton = buttons.ActionButton("", Palette.Green).Center(0, 109).Grows(),
            purchaseWithDiamondsButton = buttons.ActionButton("", Palette.Green).Center(0, 109).Grows(),
        });
    }
}
