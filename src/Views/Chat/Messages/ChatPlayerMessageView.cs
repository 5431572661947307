/*
 * Shows one player's message as a speech bubble with avatar, name, guild role and time. Build
 * creates the objects for one side without sizing the bubble. LoadWithChatMessage then makes sure
 * that there is a profile view model for the sender, Refresh writes its data and the message into
 * the labels, and Arrange measures those labels and places them. Refresh therefore needs a loaded
 * message, and Arrange needs finished texts. A view can be loaded again with another message, so
 * whatever outlasts one message, such as an opened profile, keeps its own copy of what it needs.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Guilds;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Profiles;
using Game.Profiles.Others;
using Game.StaticData.Colors;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.StaticData.Colors.ColorsLibraryConsts;

namespace Game.Chat.Messages;

/// A player's message. The local player's own messages are blue and on the right.
public sealed class ChatPlayerMessageView : BaseChatMessage
{
    /// <summary>
    /// The width at which message and error text wrap. Own messages also use it as the limit for
    /// the line with name, role and time.
    /// </summary>
    public const float TextWidth = 427;
    /// <summary>
    /// The avatar ends at 21 + 85 = 106, which leaves 22 units before the bubble at 128. TextTop
    /// keeps the text below the head line, whose labels are 30 high and start at 8 or 9. HeadWidth
    /// replaces TextWidth as the limit of the head line in other players' messages.
    /// </summary>
    const float AvatarSize = 85, AvatarX = 21, BubbleX = 128, Sides = 20, TextTop = 38, Foot = 24, TailY = 47, HeadGap = 14, HeadWidth = 500;
    static readonly RgbColor selfMessageColor = 0x8FD3FF, otherMessageColor = Palette.Ivory, ownName = 0x1D4A86, otherName = 0x8E4FD0;

    [Inject] readonly ArenaPlayerProfileViewModel.Factory arenaPlayerProfileViewModelFactory = null!;
    [Inject] readonly IArenaPlayerProfileUIController arenaPlayerProfileUIController = null!;
    [Inject] readonly IColorsLibrary colorsLibrary = null!;
    /// <summary>
    /// The view model given to the profile screen, apart from CurrentProfile. It lives until
    /// another profile is opened from this row or the row is destroyed.
    /// </summary>
    ArenaPlayerProfileViewModel? openedProfile;
    /// <summary>
    /// Six colour digits without the leading character, read on first use and then kept for the
    /// life of the view.
    /// </summary>
    string? tagColor;

    /// <summary>
    /// Together with ErrorStyle, TextWidth and HeightOf this is enough to work out a row's height
    /// without building one. Build must use the same styles, or such a height no longer fits.
    /// </summary>
    public static TextStyle MessageStyle { get; } = TextStyles.Body(25);
    public static TextStyle ErrorStyle { get; } = TextStyles.Strong(20) with { Color = Palette.Worse };

    /// <summary>
    /// Fixed once built, because Build derives the avatar's side and the name's colour from it. A
    /// view can't change sides when it is loaded again.
    /// </summary>
    public required bool IsMine { get; init; }
    public required PlayerAvatarCell senderAvatarCell { get; init; }
    public required Label senderNameText { get; init; }
    public required Label senderRoleText { get; init; }
    public required Label sendTimeText { get; init; }
    public required Label messageText { get; init; }
    public required Label errorText { get; init; }
    public required SpriteGraphic messageBackground { get; init; }
    public required Button messageButton { get; init; }

    /// Shows beside the chat message whether it is being sent or has failed.
    public required SceneObject errorStatusContainer { get; init; }
    public required SceneObject loadingSpinner { get; init; }
    public required Button deleteButton { get; init; }

    /// True to show the tag of the sender's guild. Set anew for each message.
    public bool ShouldShowGuildTag { get; set; }
    public string ReportSource { get; set; } = "";
    public Action<ChatPlayerMessageView>? OnMessagePressed { get; set; }
    public Action<ChatPlayerMessageView>? OnDeleteMessagePressed { get; set; }
    /// <summary>
    /// Called only when the report text is asked for, not when the profile opens. If it is null or
    /// yields no lines, the report is empty.
    /// </summary>
    public Func<ChatMessage, List<string>>? OnMessagesToReportRequested { get; set; }

    /// <summary>
    /// Owned by this view: the setter disposes the previous view model, so assign only a newly
    /// created one or null.
    /// </summary>
    ArenaPlayerProfileViewModel? CurrentProfile
    {
        get;
        set
        {
            field?.Dispose();
            field = value;
        }
    }

    public static ChatPlayerMessageView Build(SceneObject root, bool isMine)
    {
        var avatar = root.DockTop(0).PlayerAvatar(AvatarShapeKind.Disc, AvatarSize);
        var bubble = root.Child("Bubble").Add(new SpriteGraphic());
        // Lies outside the bubble on its left: 72 wide from -84, it ends 12 units before the
        // bubble's edge. The delete button fills it, and the alert icon and the spinner share the
        // same place.
        var status = bubble.Child("Status").TopLeft(72, 72, x: -84, y: 12);
        var delete = status.IconButton("trash", Palette.Red).Fill();
        delete.Object.Name = "DeleteMessage";
        return root.Add(new ChatPlayerMessageView
        {
            IsMine = isMine,
            senderAvatarCell = isMine ? avatar.TopRight(x: -AvatarX) : avatar.TopLeft(x: AvatarX),
            messageBackground = bubble,
            messageButton = bubble.Touchable(),
            senderNameText = bubble.Text("", TextStyles.Strong(22) with { Color = isMine ? ownName : otherName }).Aligned(Align.Start).Shortened(),
            senderRoleText = bubble.Text("", TextStyles.Quiet(18)).Aligned(Align.Start),
            sendTimeText = bubble.Text("", TextStyles.Quiet(20)).Aligned(Align.End),
            messageText = bubble.Text("", MessageStyle).Wrapped().Aligned(Align.Start, Align.Start),
            errorText = bubble.Text("", ErrorStyle).Wrapped().Aligned(Align.Start, Align.Start),
            errorStatusContainer = status.Icon("alert", 46).Object,
            loadingSpinner = status.Spinner(46).Object,
            deleteButton = delete,
        });
    }

    /// <summary>
    /// The height of the whole bubble for the combined height of message and error text. A text of
    /// 30 gives 38 + 30 + 24 = 92, while one of 20 gives 82 and is raised to the avatar's 85.
    /// </summary>
    public static float HeightOf(float textHeight) => Math.Max(TextTop + textHeight + Foot, AvatarSize);

    /// Shows a player's chat message with his name and avatar. The message's userId is null if he has written it before his first sign-in.
    public override void LoadWithChatMessage(ChatMessage message)
    {
        // Must run before the base call, while Message is still the one shown so far. On the first
        // load CurrentProfile is null, so Message isn't read. Consecutive messages of the same
        // sender share one view model.
        if (CurrentProfile is null || message.userId != Message.userId) CurrentProfile = arenaPlayerProfileViewModelFactory.Create(message.userId);
        base.LoadWithChatMessage(message);
    }

    public override void Refresh()
    {
        var sender = CurrentProfile!;
        senderAvatarCell.Init(sender.CharacterData);
        senderAvatarCell.SetPrestige(sender.Prestige);
        senderNameText.Says(NameOf(sender)).Rich();
        senderRoleText.Text = sender.ShouldDisplayGuildRole ? sender.GuildRoleText : "";
        sendTimeText.Text = TimeFormatter.FormatChatTime(Message.time.localTimeFromTimestamp());
        messageText.Says(chatMessagePlayersHolder.ReplacePlayerNamesInMessage(Message.text)).Rich();
        // A failed message without a text of its own shows just the alert icon, and Arrange then
        // adds no height for it.
        errorText.Text = Message.didHaveErrorSending ? Message.errorText ?? "" : "";
        errorStatusContainer.SetActive(Message.didHaveErrorSending);
        loadingSpinner.SetActive(Message.isSending);
        deleteButton.Object.SetActive(Message.shouldShowDelete);
        // Comes last, since the bubble's size follows from the texts set above.
        Arrange();
    }

    protected override void OnCreate()
    {
        // The callbacks are looked up at the click, so they can be set or replaced after the view
        // has been created.
        messageButton.Clicked += () => OnMessagePressed?.Invoke(this);
        deleteButton.Clicked += () => OnDeleteMessagePressed?.Invoke(this);
        senderAvatarCell.OnSelected += ShowProfile;
    }

    protected override void OnDestroy()
    {
        // Disposes the view model through the setter.
        CurrentProfile = null;
        openedProfile?.Dispose();
    }

    /// Opens the sender's profile. It gets its own view model, since this row may be reused for another message before the player reports this one.
    void ShowProfile(int characterId)
    {
        // Copied now because the report function below may run much later, when Message and the
        // callback can already belong to another row content.
        var (sender, message, messagesToReport) = (CurrentProfile!, Message, OnMessagesToReportRequested);
        openedProfile?.Dispose();
        openedProfile = arenaPlayerProfileViewModelFactory.Create(message.userId);
        openedProfile.SetupWithExistingData(characterId, sender.PlayerName);
        arenaPlayerProfileUIController.Show(openedProfile, ReportSource, () => ReportOf(messagesToReport?.Invoke(message)));
    }

    /// The text with which a player reports a chat message to customer support. Empty if the message no longer exists.
    static string ReportOf(List<string>? lines) => lines is { Count: > 0 } ? $"Chat messages:\n\n{string.Join('\n', lines)}" : "";

    string NameOf(ArenaPlayerProfileViewModel sender)
    {
        // The label is shown as rich text, so names and tags pass through Markup.Literal and only
        // the formatter adds markup.
        var name = Markup.Literal(sender.PlayerName);
        if (!ShouldShowGuildTag) return name;
        // Skips the first character and takes the next six: #12ABEFFF would become 12ABEF.
        tagColor ??= colorsLibrary.GetColor(TEXT_GUILD_TAG_CHAT).ToString()[1..7];
        return GuildDisplayFormatter.FormatNameWithTag(name, Markup.Literal(sender.GuildTag ?? ""), tagColor);
    }

    /// Adjusts the speech bubble of the chat message to its longest line. Long player names are shortened.
    void Arrange()
    {
        // An empty error counts as size zero, so it affects neither width nor height.
        var (words, error) = (messageText.Measure(TextWidth), errorText.Text == "" ? default : errorText.Measure(TextWidth));
        var (time, role) = (sendTimeText.Preferred.X, senderRoleText.Text == "" ? 0 : senderRoleText.Preferred.X + HeadGap / 2);
        // The name gets what time, role and gap leave over. With a time of 60 and no role that is
        // at most 427 - 60 - 14 = 353 for an own message and 426 for another's.
        var name = Math.Min(senderNameText.Preferred.X + 1, (IsMine ? TextWidth : HeadWidth) - time - role - HeadGap);
        // The wider of text and head line decides. Words of 200 against a head line of 121 + 0 +
        // 60 + 14 = 195 give 202 inside, and a bubble of 242 with its sides.
        var inside = MathF.Max(MathF.Max(words.X, error.X), name + role + time + HeadGap) + 2;
        var (width, height) = (inside + 2 * Sides, HeightOf(words.Y + error.Y));
        var (rgbColor, tail) = IsMine ? (selfMessageColor, Side.Right) : (otherMessageColor, Side.Left);
        // The tail's position is passed as a share of the height, so it stays 47 units from the
        // same edge however tall the bubble grows.
        messageBackground.Show(new SpeechBubbleBackground(rgbColor, tail, TailY / height));
        if (IsMine) messageBackground.TopRight(width, height, x: -BubbleX);
        else messageBackground.TopLeft(width, height, x: BubbleX);
        senderNameText.TopLeft(name, 30, x: Sides, y: 8);
        senderRoleText.TopLeft(role, 30, x: Sides + name + HeadGap / 2, y: 9);
        sendTimeText.TopRight(time + 1, 30, x: -Sides, y: 8);
        messageText.TopLeft(inside, words.Y, x: Sides, y: TextTop);
        errorText.TopLeft(inside, error.Y, x: Sides, y: TextTop + words.Y);
    }
}
