/*
 * Lists the player's messages and reacts to presses on them. RefreshUI fetches the messages and
 * tells the list to refresh, and the list then asks this class for count, heights and row
 * contents. While the screen is on, each update of the message list runs RefreshUI again, so
 * claims and deletions show up without further calls. RowPressed claims, opens a guild or opens
 * the detail popup, depending on the type of the message.
 */
using Engine;
using Engine.Typography;
using Game.CloudSaves;
using Game.Kit;
using Game.Players.Messages;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Lists;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Inbox;

/// The inbox: a list of the player's messages.
public sealed class InboxScreenView : ModalPopup, IUIControllerViewVoidPayload, ISmartScrollDataProvider
{
    [Inject] readonly PlayerMessagesManager inbox = null!;
    [Inject] readonly InboxRewardClaimer claims = null!;
    [Inject] readonly InboxMessageViewModel.Factory messageViewModels = null!;
    [Inject] readonly IUIController<InboxMessageViewModel> details = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly IGuildProfileViewer guilds = null!;

    /// <summary>
    /// The list's indexes refer to this field, so it must be replaced before the list is refreshed.
    /// </summary>
    List<ArenaMessage> messages = [];

    public required SmartScroll list { get; init; }
    public required SceneObject griffin { get; init; }

    /// The sleeping griffin that is shown if there are no messages.
    public required SceneObject sleepingGriffin { get; init; }
    public required SceneObject emptyState { get; init; }
    public required Label bottomSubtitle { get; init; }
    public required ActionButton claimAllButton { get; init; }
    public required ActionButton clearButton { get; init; }

    public int ItemCount => messages.Count;

    public int PoolSizeForTemplateIndex(int templateIndex) => 10;

    public float GetHeight(int index) => InboxMessageRowView.Height;

    /// <summary>
    /// Creates a new view model whenever a row is filled. The press handler captures that view
    /// model and not the index, so it still means the message on display if the list has changed
    /// since.
    /// </summary>
    public void FillItem(int index, SceneObject item, int templateIndex)
    {
        var inboxMessage = messageViewModels.Create(messages[index]);
        item.Get<InboxMessageRowView>()!.Init(inboxMessage, () => RowPressed(inboxMessage));
    }

    protected override void OnCreate()
    {
        claimAllButton.Clicked += claims.ClaimAll;
        clearButton.Clicked += claims.Clear;
    }

    protected override void OnEnable()
    {
        // Runs before the subscription, so an update that it causes can't refresh a list that
        // isn't initialized yet, and the first RefreshUI already sees the cleaned messages.
        inbox.ClearOldMessages();
        // Takes the subscription and its removal as a pair, so a hidden screen isn't refreshed.
        ListenWhileOn(() => inbox.onMessageListUpdated += RefreshUI, () => inbox.onMessageListUpdated -= RefreshUI);
        // The list needs its data provider before RefreshUI first refreshes it.
        list.Init(this);
        RefreshUI();
        signals.TryFire(new RequestMultiDeviceCheckSignal());
    }

    void RefreshUI()
    {
        messages = inbox.GetInboxMessages();
        // Keeps the scroll position, since a refresh also follows a claim in the middle of the
        // list.
        list.Refresh(shouldResetScroll: false);
        emptyState.SetActive(messages is []);
        sleepingGriffin.SetActive(messages is []);
        griffin.SetActive(messages is not []);
        bottomSubtitle.Text = "Inbox.CollectionWarning".Translate(("days", PlayerMessagesManager.DaysKept));
        // One message that is deleted soon is enough to color the notice as a warning.
        bottomSubtitle.Style = bottomSubtitle.Style with { Color = messages.Exists(inbox.ShouldWarnMessageBeDeletedSoon) ? Palette.Worse : Palette.Quiet };
        (claimAllButton.Interactable, clearButton.Interactable) = (claims.IsClaimAllInteractable, claims.IsClearButtonInteractable);
    }

    /// <summary>
    /// Rewards are claimed straight from the row, without a popup. An invitation opens the guild's
    /// profile, and other types open the detail popup.
    /// </summary>
    void RowPressed(InboxMessageViewModel inboxMessage)
    {
        if (inboxMessage.Message.type == ArenaMessage.Types.Rewards) inboxMessage.ClaimMessage();
        else if (inboxMessage.Message.type == ArenaMessage.Types.GuildInvitation) _ = Run(closed => OpenGuildProfileForInvite(inboxMessage, closed));
        else details.Show(inboxMessage).Forget();
    }

    /// Shows the guild of an invitation, unless the inbox was closed meanwhile. The invitation stays in the list.
    async Task OpenGuildProfileForInvite(InboxMessageViewModel invitation, CancellationToken closed)
    {
        // Claims before the profile is loaded, so the invitation counts as handled even if loading
        // fails.
        invitation.ClaimMessage();
        if (!await guilds.TryShowGuildProfile(invitation.Message.guildId, cancellationToken: closed)) CharacterAlertDialog.LoadSomethingWentWrongDialog();
    }
}
