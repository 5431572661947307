/*
 * Builds the scene of the chat screen and hands its parts to a ChatScreenView, which holds the
 * behaviour. The chat and both guild notices share the container "Room", while tabs and the rules
 * button sit in the header above it. Arrange places them again whenever parts.Changed reports a
 * wide or a narrow layout. Both notices start hidden, and ChatScreenView.SwitchToTab chooses
 * between them and the chat.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;

namespace Game.Chat;

public static class ChatScreenScene
{
    public const string Name = "ChatScreenScene";
    const float HeadHeight = 231, WideHeadHeight = 96, TabsAside = .85f;

    [SceneBuilder(Name)]
    public static ChatScreenView Build(SceneObject root)
    {
        var parts = root.PageBesideHost(new("tavern") { Zoom = 1.1f }, "tilda");
        var page = parts.Lower.Viewport().FillWindow();
        page.Paint(new ChatBackground()).BlockTouches().FillWindow();
        var container = page.Child("Room");
        var chat = ChatView.Build(container);
        var header = page.Child("Head");
        header.Paint(new ChatBarBackground(IsAbove: true)).BlockTouches().Fill().FromEdgeToEdge();
        var tabs = header.Tabs(width: 330, "Chat.World", "Chat.Guild");
        var rules = header.HelpButton();
        parts.Changed += Arrange;
        root.PageTitle("Chat.Title");
        var search = Notice(container, "Chat.NoGuild", out _);
        // The text stays empty here because ChatScreenView.ShowLock fills it with the current
        // unlock condition.
        var closed = Notice(container, "", out var closedText);
        return root.Add(new ChatScreenView
        {
            backButton = root.BackButton(),
            tabs = tabs,
            guildTabText = tabs[1].GetAll<Label>(includeInactive: true).First().AutoSize(18),
            chatView = chat,
            rulesButton = rules,
            guildEmptyStateContainer = search.Object,
            searchGuildButton = search.ActionButton("Guilds.SearchGuild", Palette.Yellow).AsDefault().Bottom(380, 110, y: 40),
            guildLockedStateContainer = closed.Object,
            guildLockedText = closedText,
            guildLockedGoButton = closed.ActionButton("General.Go", Palette.Yellow).AsDefault().Bottom(240, 110, y: 40),
        });

        // If the chat is beside the kingdom, the screen's title is in the corner of the window, so the upper part of the chat needs less height.
        void Arrange(bool isWide)
        {
            // The container starts where the header ends, so both use this height. In the narrow
            // layout the tabs end at 135 + 61 = 196 of 231. In the wide one they are scaled to 61
            // * .85, about 52, to fit into 96.
            var height = isWide ? WideHeadHeight : HeadHeight;
            container.Fill(sides: 0, top: height, bottom: 0);
            header.DockTop(height);
            rules.TopRight(64, 64, x: -17, y: isWide ? 13 : 19);
            if (isWide) tabs.TopLeft(669, 61, x: 22, y: 18).Object.Scale = new(TabsAside);
            else tabs.Top(669, 61, y: 135).Object.Scale = new(1);
        }
    }

    /// A message that is shown instead of the guild's chat.
    static ISceneElement Notice(ISceneElement parent, string text, out Label label)
    {
        var notice = parent.Child("Notice").Center(560, 420, y: 80).Hidden();
        label = notice.Text(text, TextStyles.Light(28)).Wrapped().Top(520, 110, y: 160);
        notice.Icon("guild", 150).Top();
        return notice;
    }
}
