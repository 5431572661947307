/*
 * Connects the message list and the writing field to the view model of one chat. InitWithViewModel
 * can be called again to switch chats; until its first call, writing and clicks on player messages
 * have no effect. Typing updates the model's draft, and Send clears the draft and passes the text
 * on. Clicks on messages come from ChatMessagesDisplayView as events and lead to a retry, a delete
 * button or a guild's profile.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Chat.Messages;
using Game.Cloud;
using Game.Inbox;
using Game.Kit;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Chat;

/// Shows the messages of a chat channel and a field to write new ones.
public sealed class ChatView : Component
{
    const int MAX_MESSAGE_LENGTH = 140;
    public const float LineHeight = 140;

    [Inject] readonly IFirebaseManager firebase = null!;
    [Inject] readonly IGuildProfileViewer guildProfiles = null!;
    IChatViewModel? viewModel;
    /// <summary>
    /// The message clicked before, whose delete button has to vanish when another one is clicked.
    /// </summary>
    ChatMessage? lastClickedMessage;

    public required ChatMessagesDisplayView messagesDisplayView { get; init; }
    public required TextField field { get; init; }
    public required Button sendButton { get; init; }

    public static ChatView Build(ISceneElement parent)
    {
        var view = parent.Child("Chat").Fill();
        var messages = ChatMessagesDisplayView.Build(view.Child("Room").FullHeight(720, bottom: LineHeight));
        var line = view.Paint(new ChatBarBackground(IsAbove: false)).BlockTouches().DockBottom(LineHeight).FromEdgeToEdge().Child("Line").Center(680, 86);
        return view.Add(new ChatView
        {
            messagesDisplayView = messages,
            field = line.WritingField("Chat.Write", MAX_MESSAGE_LENGTH).Left(564, 83),
            sendButton = line.IconButton("send", Palette.Yellow, iconSize: 54).Right(100, 86),
        });
    }

    /// <summary>
    /// The model needs both interfaces: this view writes through IChatViewModel, the list reads
    /// through the other. The field viewModel is replaced before the text is set, so a change
    /// raised by that goes to the new chat's draft and not to the previous one's.
    /// </summary>
    public void InitWithViewModel<T>(T model) where T : IChatViewModel, IChatMessageDisplayViewModel
    {
        (viewModel, lastClickedMessage) = (model, null);
        messagesDisplayView.InitWithViewModel(model);
        field.Text = model.Draft;
    }

    public void ScrollToBottom() => messagesDisplayView.ScrollToBottom();

    protected override void OnCreate()
    {
        field.MayBegin = MayWrite;
        field.Changed += text => viewModel?.Draft = text;
        field.Ended += (_, isConfirmed) =>
        {
            if (isConfirmed) Send();
        };
        sendButton.Clicked += () =>
        {
            if (MayWrite()) Send();
        };
        messagesDisplayView.OnPlayerMessageClicked += PlayerMessagePressed;
        messagesDisplayView.OnPlayerMessageDeleteClicked += message => AskToDelete(message.Message);
        messagesDisplayView.OnRecruitingMessageClicked += message => _ = Run(closed => ShowGuild(message.Message, closed));
    }

    /// <summary>
    /// If the view model refuses, the chat rules open, and accepting them takes the player back to
    /// the field. The caller gets false either way and doesn't send.
    /// </summary>
    bool MayWrite()
    {
        if (viewModel is null) return false;
        if (viewModel.OnStartingToSendMessage()) return true;
        CharacterAlertDialog.LoadChatRulesDialog().onAccept += () => field.Write();
        return false;
    }

    /// Sends the text as a chat message. The field keeps the focus for the next one.
    void Send()
    {
        // Taken before the field is emptied. A text of nothing but spaces is cleared too, but not
        // sent.
        var text = field.Text.Trim();
        field.Text = "";
        viewModel?.Draft = "";
        field.Write();
        if (text == "" || viewModel is null) return;
        Loop.Begin(() => viewModel.SendMessage(text)).Forget();
        messagesDisplayView.ScrollToBottom();
    }

    void PlayerMessagePressed(ChatPlayerMessageView view)
    {
        if (viewModel is null) return;
        var message = view.Message;
        // The earlier click is read before lastClickedMessage is overwritten, as the steps below
        // compare the two.
        var (isOwn, before) = (message.IsLocalUserMsg(firebase.UserId), lastClickedMessage);
        lastClickedMessage = message;
        if (message.didHaveErrorSending) Loop.Begin(() => viewModel.RetrySendMessage(message)).Forget();
        else if (isOwn && !message.isSending) message.shouldShowDelete = message != before || !message.shouldShowDelete;
        if (before is not null && before != message) before.shouldShowDelete = false;
        // A repeated click on another player's message changes nothing, so the list isn't
        // refreshed.
        if (isOwn || before != message) viewModel.Refresh();
    }

    void AskToDelete(ChatMessage message) => CharacterAlertDialog.LoadDialog(
        "Guilds.ChatDeleteMessageText".Translate(), "Guilds.ChatDeleteMessageTitle".Translate(),
        "Guilds.ChatDeleteMessageConfirm".Translate(), "General.Cancel".Translate(),
        CharacterAlertDialog.DialogSentiment.Negative).onAccept += () => viewModel!.DeleteMessage(message, DestroyToken).Forget();

    Task ShowGuild(ChatMessage call, CancellationToken closed) =>
        guildProfiles.TryShowGuildProfile(call.guildId, isInvite: false, closed);
}
