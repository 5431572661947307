/*
 * Builds the inbox screen from code: the background, two griffins, the dialog with its scrolling
 * list, and the buttons. The finished objects are handed to InboxScreenView, which fills and
 * switches them.
 */
using Engine;
using Engine.Building;
using Game.Kit;
using Game.Widgets.Lists;

namespace Game.Inbox;

public static class InboxScreenScene
{
    /// <summary>
    /// Registers the builder and is also the name by which the controller finds the scene, so both
    /// must use this constant.
    /// </summary>
    public const string Name = "InboxScreenScene";

    [SceneBuilder(Name)]
    public static InboxScreenView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var griffin = root.Figure("griffin", height: 260).Top(y: -45);
        // Stands in the same place as the waking griffin and starts hidden; the view shows one of
        // the two.
        var sleeper = root.Figure("griffin-asleep", height: 260).Top(y: -45).Hidden();
        sleeper.Icon("sleep", 84).TopRight(x: -30, y: 120).Bobs(height: 9, seconds: 3);
        root.Icon("mail", 110).Top(x: -95, y: 185);
        var dialog = root.Dialog("Inbox.Title", width: 660, height: 900).FullHeight(672, top: 310, bottom: 50);
        // The 196 units below the field hold the buttons, from 28 to 140, and the subtitle, from
        // 148 to 188.
        var field = dialog.SunkField().FullHeight(624, top: 72, bottom: 196);
        var list = field.SmartScroll(spacing: 14, new TemplateInstantiator<Component>(InboxMessageRowView.Build)).Fill(sides: 0, ends: 4);
        (list.TopPadding, list.bottomPadding) = (14, 14);

        return root.Add(new InboxScreenView
        {
            background = backdrop.Touchable(),
            list = list,
            griffin = griffin.Object,
            sleepingGriffin = sleeper.Object,
            emptyState = field.EmptyState("mail", "Inbox.Empty"),
            bottomSubtitle = dialog.Text("", TextStyles.Quiet(23)).AutoSize(16).Bottom(600, 40, y: 148),
            clearButton = dialog.ActionButton("Inbox.Clear", Palette.Slate, textSize: 31).BottomLeft(204, 112, x: 26, y: 28),
            claimAllButton = dialog.ActionButton("Inbox.ClaimAll", Palette.Yellow, textSize: 46).AsDefault().BottomRight(402, 112, x: -26, y: 28),
            closeButton = dialog.CloseButton(),
        });
    }
}
