/*
 * Shows a guild's call for members as a clickable plate. Refresh writes the text from TextOf,
 * while ChatMessagesDisplayView uses TextOf, MessageStyle, TextWidth and HeightOf to find the
 * row's height in advance, so a change to the layout in Build has to be matched there.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Guilds;
using Game.Kit;
using Infrastructure.Localization;

namespace Game.Chat.Messages;

/// A guild's invitation to all players. A click opens the guild's profile.
public sealed class ChatGuildRecruitingMessageView : BaseChatMessage
{
    public const float TextWidth = 470;
    const float Sides = 22, Ends = 15, IconSize = 56;

    public static TextStyle MessageStyle { get; } = TextStyles.Body(25);

    public required Label messageText { get; init; }
    public required Button messageButton { get; init; }

    /// Called when the message is clicked. Set anew for each message.
    public Action<ChatGuildRecruitingMessageView>? OnMessagePressed { get; set; }

    public static ChatGuildRecruitingMessageView Build(SceneObject root)
    {
        // The width is 470 + 2 * 22 + 56 + 12 = 582. The text is moved right by (56 + 12) / 2 = 34
        // to clear the icon.
        var plate = root.DockTop(0).ListRow(0, RowState.Mine).FullHeight(TextWidth + 2 * Sides + IconSize + 12);
        plate.Icon("guild", IconSize).Left(x: Sides - 6, y: 2);
        return root.Add(new ChatGuildRecruitingMessageView
        {
            messageText = plate.Text("", MessageStyle).Wrapped().Aligned(Align.Start).FullHeight(TextWidth).Move(x: (IconSize + 12) / 2, y: 3),
            messageButton = plate.Clickable(),
        });
    }

    /// <summary>
    /// The icon sets the minimum: a text of 30 gives 56 + 30 = 86, a text of 100 gives 130.
    /// </summary>
    public static float HeightOf(float textHeight) => Math.Max(textHeight, IconSize) + 2 * Ends;

    public static string TextOf(ChatMessage message)
    {
        // The guild's name is escaped because Refresh shows the result as rich text.
        var name = string.IsNullOrEmpty(message.guildName) ? "Chat.UnknownGuild".Translate() : Markup.Literal(message.guildName);
        return (message.joinType == (int)GuildJoinType.Open ? "Chat.RecruitingJoin" : "Chat.RecruitingRequest").Translate(("guildName", name));
    }

    public override void Refresh() => messageText.Says(TextOf(Message)).Rich();

    protected override void OnCreate() => messageButton.Clicked += () => OnMessagePressed?.Invoke(this);
}
