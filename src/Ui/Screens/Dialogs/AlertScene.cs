/*
 * Builds the object tree of an alert and returns the dialog component that refers to its parts.
 * The texts start empty, and the balance, the rays and the buttons for items, currencies and ads
 * start hidden, so the code that fills the dialog must set and show what it needs. Margins and Fit
 * serve that later step, because they depend on the title and the text.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Sorting;
using Game.Shop;

namespace Game.Screens.Dialogs;

/// The layout of alerts: a character above a frame whose height depends on the content.
public static class AlertScene
{
    /// <summary>
    /// InnerWidth is used both to lay out the text and to measure it in Fit. If the two differed,
    /// the measured height would belong to other line breaks.
    /// </summary>
    const float Width = 627, InnerWidth = 539, LowestText = 60, HighestText = 440;

    public static CharacterAlertDialog Build(SceneObject root)
    {
        root.Fill();
        var backdrop = root.BlurBehind().Touchable();
        var balance = root.Currency("diamond", "").TopRight(163, 47, x: -15, y: 20).Hidden();

        var body = root.Column(spacing: 24).Center(Width, 0, y: -63).Pops();
        var rays = body.Paint(new Glow(Palette.Yellow, .8f)).Free().Fill(inset: -160).Hidden();
        body.Child("Adviser").Free().Top(0, 0, y: 207).Adviser("osric");
        body.Frame().BlockTouches().Free().Fill();
        var ribbon = body.Ribbon("", textSize: 47, out var title).Free().Top(Width * .85f, 115, y: -48);
        var text = body.Text("", TextStyles.Body(29)).Rich().Wrapped().AutoSize(20).Top(InnerWidth);
        var contentPanel = body.SunkField().Top(InnerWidth, 140);
        var checkbox = body.CheckBox("", out var checkboxLabel).Top(InnerWidth, 59);
        var buttons = body.Row(spacing: 15).Top(560, 109);

        // The picture starts with a drawing callback that does nothing, so it stays blank until
        // the dialog gets a sprite.
        return root.Add(new CharacterAlertDialog
        {
            BlockingPanel = backdrop,
            balance = balance,
            DialogTransform = body,
            QuestObjectBack = rays.Object,
            Ribbon = ribbon,
            DialogTitle = title,
            DialogText = text,
            ObjectContentContainer = contentPanel.Object,
            image = contentPanel.Child("Image").Add(new SpriteGraphic((_, _) => { }) { KeepsAspect = true }).Center(112, 112),
            checkboxToggle = checkbox,
            checkboxLabel = checkboxLabel,
            RejectButton = AddAnswerButton(buttons, Palette.Slate, share: 2),
            AcceptButton = AddAnswerButton(buttons, Palette.Blue, share: 3),
            ItemButton = AddAnswerButton(buttons, Palette.Blue, share: 2).Hidden(),
            GoldButton = AddAnswerButton(buttons, PurchaseCurrency.Gold.ButtonColor(), share: 3).Hidden(),
            DiamondsButton = AddAnswerButton(buttons, PurchaseCurrency.Diamonds.ButtonColor(), share: 3).Hidden(),
            AdButton = AddAnswerButton(buttons, Palette.Purple, share: 3).Hidden(),
            closeButton = body.CloseButton().Free(),
            popupSortingLayerController = root.Add(new SortingLayerController()),
        });
    }

    /// <summary>
    /// A title raises the top margin from 60 to 100, because its ribbon lies across the upper edge
    /// of the frame.
    /// </summary>
    internal static EdgeInsets Margins(bool hasTitle) => new(Top: hasTitle ? 100 : 60, Bottom: 36);

    /// Reduces the font size of long texts, so that the buttons stay on the screen.
    internal static void Fit(CharacterAlertDialog dialog)
    {
        var height = dialog.DialogText.Measure(InnerWidth).Y;
        // Only heights outside the range are pinned: 30 becomes 60 and 500 becomes 440, where the
        // text has to shrink to fit. A height of 200 leaves the layout untouched.
        if (height is < LowestText or > HighestText) dialog.DialogText.Layout.Height = Math.Clamp(height, LowestText, HighestText);
    }

    /// <summary>
    /// The width of 0 leaves the sizing to the shares. With only reject (2) and accept (3) visible,
    /// the row's 560 less the spacing of 15 is split into 218 and 327.
    /// </summary>
    static ActionButton AddAnswerButton(Row buttons, RgbColor rgbColor, float share) => buttons.ActionButton("", rgbColor).Center(0, 109).Grows(share);
}
