/*
 * Builds the popup that asks the player to confirm a purchase. SceneBuilder registers Build under
 * Name, by which the popup's controller, the shop's preload list and the screen binding refer to
 * it. Only the layout is made here; the view's UpdatePayload fills in the title, rewards,
 * description and price for each product.
 */
using Engine;
using Engine.Building;
using Game.Bars;
using Game.Currencies;
using Game.GetMore;
using Game.Kit;
using Game.Rewards;

namespace Game.Shop;

public static class ShopPurchaseConfirmationScene
{
    public const string Name = "ShopPurchaseConfirmationScene";

    [SceneBuilder(Name)]
    public static ShopPurchaseConfirmationDialogView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind().Touchable();
        var dialog = root.Column(spacing: 22).Center(627, 0, y: -90).Pops();
        dialog.Padding = new(Top: 94, Bottom: 36);
        dialog.Child("Trader").Free().Top(0, 0, y: 207).Adviser("mirza");
        dialog.Frame().BlockTouches().Free().Fill();
        // Stays empty here, since UpdatePayload clears it and draws a new title ribbon for each
        // payload.
        var title = dialog.Child("Title").Free().Top(533, 115, y: -48);
        var goods = dialog.SunkField().Top(539, 186);

        return root.Add(new ShopPurchaseConfirmationDialogView
        {
            background = backdrop,
            titlePlace = title,
            rewardsPanel = goods.RewardsPanel(cellSize: 108, isSideways: true, spacing: 14).Fill(sides: 14, ends: 10),
            descriptionText = dialog.Text("", TextStyles.Body(27)).Rich().Wrapped().AutoSize(19).Top(539),
            lastDay = dialog.Child("LastDay").Top(539, 44),
            amountPicker = AmountPicker.Build(dialog),
            confirmButton = dialog.ActionButton("Shop.BuyNow", Palette.Green).Top(420, 109),
            closeButton = dialog.CloseButton().Free(),
            currencyPanel = root.CurrencyPanel(right: [TopPanelCurrency.Diamond]),
        });
    }
}
