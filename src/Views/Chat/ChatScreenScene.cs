using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;

namespace Game.Chat;

public static class ChatScreenScene
{
    public const string Name = "ChatScreenScene";
    const float HeadHeight = 231;

    [Scene(Name)]
    public static ChatScreenView Build(SceneObject root)
    {
        root.Fill().Paint(new ChatGround()).Solid().Fill();
        var room = root.Child("Room").Fill().Child("BelowHead").Fill();
        room.SizeDelta = new(0, -HeadHeight);
        room.Position = new(0, -HeadHeight / 2);
        var chat = ChatView.Build(room);
        var head = root.Child("Head").Head(HeadHeight);
        head.Paint(new ChatBand(IsAbove: true)).Solid().Fill().FromEdgeToEdge();
        head.PageTitle("Chat.Title");
        var tabs = head.Tabs(width: 330, "Chat.World", "Chat.Guild").Top(669, 61, y: 135);
        var search = Notice(room, "Chat.NoGuild");
        var closed = Notice(room, "");
        return root.Add(new ChatScreenView
        {
            backButton = head.BackButton(),
            tabs = tabs,
            guildTabText = tabs[1].GetAll<Label>(includeInactive: true).First().AutoSize(18),
            chatView = chat,
            rulesButton = head.HelpButton().TopRight(64, 64, x: -17, y: 19),
            guildEmptyStateContainer = search.Object,
            searchGuildButton = search.ActionButton("Guilds.SearchGuild", Palette.Yellow).Bottom(380, 110, y: 40),
            guildLockedStateContainer = closed.Object,
            guildLockedText = closed.Object.GetAll<Label>(includeInactive: true).First(),
            guildLockedGoButton = closed.ActionButton("General.Go", Palette.Yellow).Bottom(240, 110, y: 40),
        });
    }

    /// Instead of the guild's messages.
    static IPlaced Notice(IPlaced at, string text)
    {
        var notice = at.Child("Notice").Center(560, 420, y: 80).Hidden();
        notice.Text(text, Letters.Light(28)).Wrapped().Top(520, 110, y: 160);
        notice.Icon("guild", 150).Top();
        return notice;
    }
}
