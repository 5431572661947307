/*
 * Shows a guild event as centred text on a dark plate with an icon. Build creates plate and label,
 * and each Refresh writes the message and fits both to it.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;

namespace Game.Chat.Messages;

/// A message about events in the guild, such as new members and promotions.
public sealed class ChatSystemMessageView : BaseChatMessage
{
    public const float TextWidth = 500;
    const float Sides = 20, Ends = 9, IconSize = 39;

    public static TextStyle MessageStyle { get; } = TextStyles.Light(23);

    public required SpriteGraphic plate { get; init; }
    public required Label messageText { get; init; }

    public static ChatSystemMessageView Build(SceneObject root)
    {
        var plate = root.DockTop(0).Paint(new ChatNoticeBackground()).Center();
        plate.Icon("people", IconSize).Left(x: 8);
        return root.Add(new ChatSystemMessageView
        {
            plate = plate,
            messageText = plate.Text("", MessageStyle).Wrapped().Fill(sides: 0, ends: 0),
        });
    }

    public static float HeightOf(float textHeight) => textHeight + 2 * Ends;

    public override void Refresh()
    {
        messageText.Says(chatMessagePlayersHolder.ReplacePlayerNamesInMessage(Message.text)).Rich();
        var room = messageText.Measure(TextWidth);
        // A text of 300 by 28 gives a plate of 300 + 40 + 39 = 379 by 46.
        plate.Center(room.X + 2 * Sides + IconSize, HeightOf(room.Y));
        // Moved right by half the icon's width, so that the text clears the icon and stays centred
        // in the remaining room.
        messageText.Center(room.X + 2, room.Y, x: IconSize / 2);
    }
}
