/*
 * Feeds the messages of a view model to a SmartScroll and controls its position. InitWithViewModel
 * binds a chat and has to run before the scroll asks for rows; the scroll then calls
 * TemplateIndexForItemAt, GetHeight and FillItem. Update watches the position each frame and
 * passes changes to FollowPosition, which marks messages as read, pins the list or loads older
 * messages. The flag isPinnedToBottom ties this together: touching the list clears it, reaching
 * the bottom sets it, and Refresh scrolls to new messages while it is set.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Cloud;
using Game.Kit;
using Game.Widgets.Lists;
using Infrastructure.Wiring;

namespace Game.Chat.Messages;

/// The list of messages. Stays at the latest message unless the player scrolls away. Loads older messages when he reaches the top.
public sealed class ChatMessagesDisplayView : Component, ISmartScrollDataProvider, IUpdate
{
    /// <summary>
    /// Both thresholds refer to Scroll.Normalized.Y, which is 0 at the latest message and 1 at the
    /// oldest.
    /// </summary>
    const float FADE_IN_DURATION = .12f, LOAD_OLDER_MESSAGES_SCROLL_THRESHOLD = .98f, BottomThreshold = .01f;
    const int RowsKept = 20;

    /// <summary>
    /// Used for measuring alone; the rows have holders of their own, which listen for names.
    /// </summary>
    [Inject] readonly ChatMessagePlayersHolder chatMessagePlayersHolder = null!;
    [Inject] readonly IFirebaseManager firebase = null!;
    [Inject] readonly IInternetConnectionManager connection = null!;
    /// <summary>
    /// Measured heights with the text and error they belong to, so that a change of either leads to
    /// a new measurement.
    /// </summary>
    readonly Dictionary<ChatMessage, (string Text, string? Error, float Height)> heights = [];
    readonly Label measured = new() { Style = ChatPlayerMessageView.MessageStyle };
    IChatMessageDisplayViewModel? viewModel;
    /// <summary>
    /// Starts outside the range of 0 to 1, so that the first Update handles the position even if it
    /// is 0.
    /// </summary>
    float lastPosition = -1;
    double fadeStart;
    bool didMarkAsRead, isLoadingOlderMessages, isPinnedToBottom = true;

    public event Action<ChatPlayerMessageView>? OnPlayerMessageClicked;
    public event Action<ChatPlayerMessageView>? OnPlayerMessageDeleteClicked;
    public event Action<ChatGuildRecruitingMessageView>? OnRecruitingMessageClicked;

    /// <summary>
    /// The values serve as template indices, so their order must match the templates passed to
    /// SmartScroll in Build.
    /// </summary>
    enum Row { Other, Own, System, Recruiting }

    public required SmartScroll smartScroll { get; init; }
    public required SceneObject emptyStateContainer { get; init; }
    public required SceneObject offlineContainer { get; init; }
    public required Button scrollToBottomButton { get; init; }
    public required Group contentCanvasGroup { get; init; }

    public int ItemCount => viewModel?.ItemCount ?? 0;

    Scroll Scroll => smartScroll.ScrollRect;

    public static ChatMessagesDisplayView Build(ISceneElement parent)
    {
        var area = parent.Child("Messages").Fill();
        var list = area.SmartScroll(spacing: 17, new(root => ChatPlayerMessageView.Build(root, isMine: false)),
            new(root => ChatPlayerMessageView.Build(root, isMine: true)),
            new(ChatSystemMessageView.Build), new(ChatGuildRecruitingMessageView.Build)).Fill();
        (list.TopPadding, list.bottomPadding) = (20, 20);
        return area.Add(new ChatMessagesDisplayView
        {
            smartScroll = list,
            contentCanvasGroup = list.ScrollRect.Object.Add(new Group()),
            emptyStateContainer = area.EmptyState("chat", "Chat.Empty", isOnDark: true),
            offlineContainer = area.EmptyState("cloud", "General.CheckConnection", isOnDark: true),
            scrollToBottomButton = area.IconButton("arrow", Palette.Blue).BottomRight(64, 64, x: -20, y: 20).Rotated(90),
        });
    }

    public void InitWithViewModel(IChatMessageDisplayViewModel model)
    {
        viewModel = model;
        ListenUntilNext(() => model.OnDataChanged += Refresh, () => model.OnDataChanged -= Refresh);
        // The heights belong to the messages of the previous chat and would otherwise pile up with
        // each switch.
        heights.Clear();
        // The scroll doesn't refresh here because Refresh does so in the next step, together with
        // the notices.
        smartScroll.Init(this, shouldRefresh: false);
        Refresh();
        ScrollToBottom();
        fadeStart = Loop.UnscaledTime;
    }

    public void ScrollToBottom()
    {
        // Pinned even if the list is still empty, so the first messages to arrive are scrolled to
        // by Refresh.
        isPinnedToBottom = true;
        if (ItemCount > 0) smartScroll.ScrollToItem(ItemCount - 1);
        viewModel?.MarkLastMessageAsRead();
    }

    public int PoolSizeForTemplateIndex(int templateIndex) => RowsKept;

    /// <summary>
    /// The type is checked before the author, so a system or recruiting message gets its own
    /// template whoever sent it.
    /// </summary>
    public int TemplateIndexForItemAt(int index) => viewModel!.GetMessage(index) switch
    {
        { type: ChatMessage.Types.System } => (int)Row.System,
        { type: ChatMessage.Types.GuildRecruiting } => (int)Row.Recruiting,
        var message => (int)(message.IsLocalUserMsg(firebase.UserId) ? Row.Own : Row.Other),
    };

    public float GetHeight(int index)
    {
        var message = viewModel!.GetMessage(index);
        // An error text counts only while sending has failed. When a retry clears the failure,
        // error becomes null, the cached entry no longer matches and the row is measured without
        // the error.
        var (text, error) = (message.text ?? "", message.didHaveErrorSending ? message.errorText : null);
        if (heights.TryGetValue(message, out var known) && known.Text == text && known.Error == error) return known.Height;
        var height = Measure(message, error);
        heights[message] = (text, error, height);
        return height;
    }

    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var message = viewModel!.GetMessage(index);
        var row = item.Get<BaseChatMessage>()!;
        if (row is ChatPlayerMessageView player)
        {
            (player.ShouldShowGuildTag, player.ReportSource) = (viewModel.ShouldShowGuildTags, viewModel.ReportSource);
            player.OnMessagePressed = OnPlayerMessageClicked;
            player.OnDeleteMessagePressed = OnPlayerMessageDeleteClicked;
            player.OnMessagesToReportRequested = viewModel.GetMessagesToReport;
        }
        else if (row is ChatGuildRecruitingMessageView recruiting) recruiting.OnMessagePressed = OnRecruitingMessageClicked;
        row.LoadWithChatMessage(message);
    }

    public void Update()
    {
        // The fade runs from the last InitWithViewModel: .06 seconds after it, the alpha is .06 /
        // .12 = .5.
        contentCanvasGroup.Alpha = (float)Math.Clamp((Loop.UnscaledTime - fadeStart) / FADE_IN_DURATION, 0, 1);
        // Brings a pinned list back down when it has moved off the bottom, for instance because
        // content was added, but not against the player's finger.
        if (isPinnedToBottom && !Scroll.IsHeld && Scroll.Normalized.Y > BottomThreshold) Scroll.Normalized = default;
        var position = Scroll.Normalized.Y;
        scrollToBottomButton.Object.SetActive(position > BottomThreshold);
        if (position == lastPosition) return;
        // Has to be worked out before lastPosition takes the new value.
        var isTowardsBottom = position < lastPosition;
        lastPosition = position;
        FollowPosition(position, isTowardsBottom);
    }

    protected override void OnCreate() => scrollToBottomButton.Clicked += ScrollToBottom;

    /// Updates the list of chat messages when it is shown, since player names may have become known and relative dates may have changed meanwhile.
    protected override void OnEnable()
    {
        if (viewModel is not null) smartScroll.Refresh(shouldResetScroll: false);
        ListenWhileOn(() => connection.OnInternetConnectionChanged += ShowEmptyState, () => connection.OnInternetConnectionChanged -= ShowEmptyState);
        ShowEmptyState();
        ListenWhileOn(() => Scroll.Touched += Unpin, () => Scroll.Touched -= Unpin);
        ListenWhileOn(() => Scroll.Dropped += PinAtBottom, () => Scroll.Dropped -= PinAtBottom);
    }

    protected override void OnDisable()
    {
        viewModel?.MarkLastMessageAsRead();
        contentCanvasGroup.Alpha = 1;
    }

    void Refresh()
    {
        smartScroll.Refresh(shouldResetScroll: false);
        ShowEmptyState();
        // A player who has scrolled up to read keeps his place, and the new messages stay unread.
        if (!isPinnedToBottom || ItemCount == 0) return;
        smartScroll.ScrollToItem(ItemCount - 1);
        if (IsOn) viewModel!.MarkLastMessageAsRead();              // only visible messages count as read
    }

    /// Shows whether the chat is empty or there is no connection.
    void ShowEmptyState()
    {
        // At most one of the two notices is visible, and neither once there are messages, even
        // without a connection.
        emptyStateContainer.SetActive(ItemCount == 0 && connection.IsConnectedToInternet);
        offlineContainer.SetActive(ItemCount == 0 && !connection.IsConnectedToInternet);
    }

    /// <summary>
    /// Unpinned at the touch rather than after the movement, so that Update doesn't pull the list
    /// back when it is let go.
    /// </summary>
    void Unpin() => isPinnedToBottom = false;

    /// <summary>
    /// Letting go at .005 pins the list again. Letting go at .2 leaves it unpinned, and it can
    /// still be pinned by FollowPosition if it glides down.
    /// </summary>
    void PinAtBottom() => isPinnedToBottom |= Scroll.Normalized.Y <= BottomThreshold;

    void FollowPosition(float position, bool isTowardsBottom)
    {
        // Marks once per arrival at the bottom; didMarkAsRead turns false again as soon as the
        // position is above 0.
        if (position <= 0 && !didMarkAsRead) viewModel?.MarkLastMessageAsRead();
        didMarkAsRead = position <= 0;
        // doesn't pin the list if the player has only started to scroll away
        if (position <= BottomThreshold && isTowardsBottom && !Scroll.IsHeld) isPinnedToBottom = true;
        if (position >= LOAD_OLDER_MESSAGES_SCROLL_THRESHOLD) _ = Run(LoadOlderMessages);
    }

    async Task LoadOlderMessages(CancellationToken token)
    {
        // Loads one batch at a time, and only if the model has older messages and the content is
        // taller than its frame. A shorter list can't really be scrolled, so its position says
        // nothing about a wish for older messages.
        if (isLoadingOlderMessages || viewModel is not { CanLoadOlderMessages: true } initialViewModel || Scroll.Object.Size.Y <= Scroll.Object.Parent!.Size.Y)
            return;
        isLoadingOlderMessages = true;
        try
        {
            var count = await initialViewModel.LoadOlderMessages(token);
            // The player may have closed the view or switched chats during the wait, in which case
            // the scroll position no longer belongs to this batch. The older messages take the
            // indices 0 to count - 1: two of them with heights 80 and 100 and a spacing of 17 move
            // the position by 80 + 17 + 100 + 17 = 214.
            if (token.IsCancellationRequested || count == 0 || initialViewModel != viewModel) return;
            // Keeps the visible messages in place when older ones are inserted above them.
            smartScroll.Restore(Scroll.Object.Position.Y + Enumerable.Range(0, count).Sum(index => GetHeight(index) + smartScroll.itemSpacing));
        }
        finally { isLoadingOlderMessages = false; }
    }

    /// <summary>
    /// Computes a row's height without building the row, from the text, style and width that belong
    /// to its type. The author is set first because "{name}" is measured with his name. An error
    /// adds its own text height, for player messages alone, and is escaped so that it can't act as
    /// markup.
    /// </summary>
    float Measure(ChatMessage message, string? error)
    {
        chatMessagePlayersHolder.SetMainPlayer(message.userId);
        return message.type switch
        {
            ChatMessage.Types.System => ChatSystemMessageView.HeightOf(
                TextHeight(TextWithNames(), ChatSystemMessageView.MessageStyle, ChatSystemMessageView.TextWidth)),
            ChatMessage.Types.GuildRecruiting => ChatGuildRecruitingMessageView.HeightOf(
                TextHeight(ChatGuildRecruitingMessageView.TextOf(message), ChatGuildRecruitingMessageView.MessageStyle,
                    ChatGuildRecruitingMessageView.TextWidth)),
            _ => ChatPlayerMessageView.HeightOf(TextHeight(TextWithNames(), ChatPlayerMessageView.MessageStyle, ChatPlayerMessageView.TextWidth)
                + (string.IsNullOrEmpty(error) ? 0 : TextHeight(Markup.Literal(error), ChatPlayerMessageView.ErrorStyle, ChatPlayerMessageView.TextWidth))),
        };

        string TextWithNames() => chatMessagePlayersHolder.ReplacePlayerNamesInMessage(message.text);
    }

    float TextHeight(string text, TextStyle style, float width)
    {
        // The label is shared by all measurements, so the style of the previous one has to be
        // replaced. Rich keeps tags from being measured as visible text.
        measured.Style = style;
        return measured.Says(text).Rich().Measure(width).Y;
    }
}
