using Engine;
using Engine.Building;
using Engine.Input;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Toggles;

namespace Game.Completion.Actions;

public static class BottomActionElements
{
    /// The heights of the button rows at the lower edge of the pages before and after a battle: of the large buttons, of the small ones, and of both together
    /// including the margin below.
    public const float RowHeight = 112, ToolHeight = 62, Height = 222;

    public const float ToolWidth = 220;
    const float Edge = 32, Margin = 24;

    extension(ISceneElement parent)
    {
        /// Creates the buttons at the lower edge of the screen before or after a battle. The row of small buttons is only used after battles, and before
        /// those that can be simulated without being shown.
        public CompletionScreenBottomActionsView BottomActions(Button? closeButton = null)
        {
            var root = parent.Child("BottomActions").Bottom(720, Height);
            var tools = root.Row(spacing: 14).Top(720 - 2 * Margin, ToolHeight);
            var main = root.Row(spacing: 14).Bottom(720 - 2 * Margin, RowHeight, y: Edge);
            var hint = root.Paint(new SpeechBubbleBackground(Palette.Ivory, Side.Down, .7f)).Bottom(520, 52, y: Edge + RowHeight + 20).Hidden();
            var quick = tools.QuickBattleToggle().Hidden();
            quick.Paint(new PaperCard(false)).Fill().Object.Index = 0;
            return root.Add(new CompletionScreenBottomActionsView
            {
                autoBattleButton = main.AutoBattleButton(textSize: 28).Center(170, RowHeight).Hidden(),
                leftButtonPack = Pack(main),
                centerButtonPack = Pack(main),
                rightButtonPack = Pack(main),
                quickBattleToggle = quick,
                disabledButtonTooltipText = hint.Text("", TextStyles.Strong(24)).Rich().Wrapped().AutoSize(15).Fill(sides: 20, ends: 4),
                MainRow = main.Object,
                ToolRow = tools.Object,
                closeButton = closeButton,
            });
        }
    }

    static ButtonPack Pack(ISceneElement row)
    {
        var place = row.Child("ButtonPack").Center(0, RowHeight).Hidden();
        return place.Add(new ButtonPack
        {
            Split = place.SplitButton("", "", Palette.Yellow),
            Banner = place.Tag("", Palette.Purple).Top(y: -20).Hidden(),
            Notification = place.Tag("", Palette.Red).TopRight(x: 6, y: -12).Hidden(),
        });
    }
}
