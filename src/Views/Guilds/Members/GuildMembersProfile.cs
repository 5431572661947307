/*
 * Runs the page of the player's own guild: its public facts, the member list, and the buttons to
 * edit, handle join requests, recruit and leave. OnEnable subscribes to the data sources and calls
 * Reload, which starts loading the members and updating the player's guild data. Changes of the
 * player's data then go through OnPlayerDetailsUpdated to ShowGuild, while loaded members arrive
 * in ShowMemberData, which refines count, warning and buttons. Recruiting depends on a cooldown:
 * SetRecruitCooldown disables the button and schedules the event that enables it, and OnDisable
 * removes that event.
 */
using Engine;
using Engine.Typography;
using Game.Chat;
using Game.Guilds.Editing;
using Game.Guilds.Profile;
using Game.Guilds.Regions;
using Game.Guilds.Requests;
using Game.Identity;
using Game.Kit;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.StaticData;
using Game.Widgets.Badges;
using Game.Wording;
using Infrastructure.Clocks;
using Infrastructure.Cloud;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Guilds.Members;

/// The page with the members of the player's guild, and the actions that his rank allows.
public sealed class GuildMembersProfile : Component
{
    [Inject] readonly PlayerGuildService guildService = null!;
    [Inject] readonly GuildChangeMonitor guildChanges = null!;
    [Inject] readonly IGuildBackendServices guilds = null!;
    [Inject] readonly IGuildCreateEditUIController createEdit = null!;
    [Inject] readonly IGuildJoinRequestsDialogUIController requestsDialog = null!;
    [Inject] readonly IGuildJoinRequestsManager requests = null!;
    [Inject] readonly IChatBackendServices chat = null!;
    [Inject] readonly ILocalArenaPlayerProvider arenaPlayers = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly GameConfiguration configuration = null!;
    [Inject] readonly IEventScheduler scheduler = null!;
    [Inject] readonly ITimeProvider clock = null!;
    GuildItemData displayedGuild = new();
    /// <summary>
    /// The rank that the player had when Reload last ran. OnPlayerDetailsUpdated compares it with
    /// the current one to decide whether the member list must be loaded again.
    /// </summary>
    GuildRank listedRank;
    /// <summary>
    /// The timestamp is kept for the tooltip of the disabled button, the id for replacing or
    /// removing the scheduled event.
    /// </summary>
    long nextRecruitMessageTimestamp, recruitCooldownEventId;
    /// <summary>
    /// True from sending the recruiting message until its answer. It blocks a second message and
    /// suppresses the cooldown tooltip, since the button is then disabled for another reason.
    /// </summary>
    bool isPostingRecruitMessage;
    /// <summary>
    /// The question opened last. It may have been closed already, hence CloseIfShowing in
    /// OnGuildChanged.
    /// </summary>
    CharacterAlertDialog? leaveQuestion;

    public required GuildDetailedInfoPanel guildInfoPanel { get; init; }
    public required GuildMemberList guildMemberList { get; init; }
    public required GuildFlag guildFlag { get; init; }
    public required ActionButton editButton { get; init; }
    public required ActionButton requestsButton { get; init; }
    public required ActionButton recruitButton { get; init; }
    public required ActionButton leaveButton { get; init; }
    public required PanelNotificationController requestsNotification { get; init; }
    public required Label inactivityWarningLabel { get; init; }

    protected override void OnCreate()
    {
        guildMemberList.onLoadCompleted += ShowMemberData;
        // The field is read at the time of the click, so the editor starts with the guild
        // displayed then.
        editButton.Clicked += () => createEdit.Show(new(), state: displayedGuild).Forget();
        requestsButton.Clicked += () => requestsDialog.Show(new()).Forget();
        recruitButton.Clicked += AskToRecruit;
        recruitButton.DisabledClicked += ReportRecruitCooldown;
        leaveButton.Clicked += AskToLeave;
    }

    protected override void OnEnable()
    {
        // Without a guild nothing is subscribed or loaded. The captured player also makes sure
        // that the handler is later removed from the same object it was added to, even if
        // LocalArenaPlayer returns another one by then.
        if (arenaPlayers.LocalArenaPlayer is not { HasGuild: true } player) return;
        ListenWhileOn(() => requests.OnJoinRequestsUpdated += RefreshRequestsButton, () => requests.OnJoinRequestsUpdated -= RefreshRequestsButton);
        ListenWhileOn(() => requestsDialog.OnScreenStopped += Reload, () => requestsDialog.OnScreenStopped -= Reload);
        ListenWhileOn(() => player.onPlayerDetailsUpdated += OnPlayerDetailsUpdated, () => player.onPlayerDetailsUpdated -= OnPlayerDetailsUpdated);
        ListenWhileOn(() => guildChanges.GuildChanged += OnGuildChanged, () => guildChanges.GuildChanged -= OnGuildChanged);
        // These buttons depend on data that are loaded anew. Leave and recruit come back in
        // ShowMemberData, edit already in ShowGuild.
        leaveButton.Object.SetActive(false);
        recruitButton.Object.SetActive(false);
        editButton.Object.SetActive(false);
        // Reload comes first because it records the rank. Otherwise OnPlayerDetailsUpdated could
        // take the old listedRank for a change of rank and load the members a second time.
        Reload();
        OnPlayerDetailsUpdated();
        requests.UpdateJoinRequests().Forget();
    }

    /// <summary>
    /// Without this, the event could still enable the button while the page is off. The next
    /// OnEnable reloads the members, and ShowMemberData schedules it again.
    /// </summary>
    protected override void OnDisable() => scheduler.Remove(recruitCooldownEventId);

    /// <summary>
    /// Starts over with an empty list and a spinner, unlike RefreshMembers, which keeps the rows
    /// until the answer is there. Does nothing if the player has no guild id.
    /// </summary>
    void Reload()
    {
        if (arenaPlayers.LocalArenaPlayer is not { GuildId: { } guildId } player) return;
        listedRank = player.GuildRank;
        guildMemberList.LoadMembers(guildId, displayStatuses: true).Forget();
        player.UpdateGuildData(guilds).Forget();
    }

    /// Updates the list of guild members when the members or the guild chest have changed. When the members have changed, also closes the dialog that asks
    /// whether to leave the guild, since its text may be outdated.
    void OnGuildChanged(GuildNewsTopic topic)
    {
        // The chest matters here because the list sorts by contributions and shows them as stars.
        if (topic is not (GuildNewsTopic.Members or GuildNewsTopic.Chest)) return;
        if (topic == GuildNewsTopic.Members) leaveQuestion?.CloseIfShowing();
        guildMemberList.RefreshMembers().Forget();
    }

    /// Updates the displayed guild when the player's data have changed. A new rank of his means that the member list has changed, too.
    void OnPlayerDetailsUpdated()
    {
        // Once the player has no guild, or its data are missing, the page keeps what it displayed
        // last.
        if (arenaPlayers.LocalArenaPlayer is not { HasGuild: true, guildItemData: { } guild } player) return;
        ShowGuild(guild);
        // Reload stores the new rank at once, so further updates with the same rank don't load the
        // list again.
        if (player.GuildRank != listedRank) Reload();
    }

    void ShowGuild(GuildItemData guild)
    {
        displayedGuild = guild;
        guildInfoPanel.DisplayGuild(guild);
        guildFlag.LoadFlag(guild.RegionId);
        editButton.Object.SetActive(arenaPlayers.LocalArenaPlayer is { IsGuildLeader: true });
        ShowInactivityWarning(guild.totalDaysToAutoKick.ToDays());
        RefreshRequestsButton();
    }

    /// Shows data that only members can see. They are newer than the guild's public data.
    void ShowMemberData(GuildExtendedData inside)
    {
        // The number of loaded members replaces the public count before the panel is drawn again.
        displayedGuild.memberCount = inside.members.Count;
        guildInfoPanel.DisplayGuild(displayedGuild);
        ShowInactivityWarning(inside.DaysToAutoKick);
        // Decided by the leader in the loaded members, which overrides the choice that ShowGuild
        // made from the player's own data.
        editButton.Object.SetActive(inside.GetLeader()?.userId == arenaPlayers.LocalArenaPlayer?.userId);
        leaveButton.Object.SetActive(true);
        // A guild that has reached the maximum hides the button, and its cooldown is then left
        // untouched.
        if (recruitButton.Object.SetActiveState(inside.members.Count < GameConsts.Guilds.MAX_GUILD_MEMBERS))
            SetRecruitCooldown(inside.NextRecruitMessageTimestamp);
    }

    /// <summary>
    /// Zero or fewer days hide the label, and its old text stays in place unseen.
    /// </summary>
    void ShowInactivityWarning(int days)
    {
        if (inactivityWarningLabel.Object.SetActiveState(days > 0)) inactivityWarningLabel.Text = GameConsts.Guilds.InactivityWarningString(days);
    }

    /// Shows the button with the requests to join the guild. Only for officers and leaders, if players can't join without their approval or if there are such
    /// requests.
    void RefreshRequestsButton()
    {
        // With no requests, an invite-only guild shows the button without a number. With 2
        // requests, an open guild shows it too, with a 2.
        var count = requests.JoinRequests.Count;
        var isShown = arenaPlayers.LocalArenaPlayer is { HasGuild: true, IsGuildLeaderOrOfficer: true }
            && (displayedGuild.joinType == GuildJoinType.InviteOnly || count > 0);
        requestsButton.Object.SetActive(isShown);
        if (isShown && count > 0) requestsNotification.SetNumberedNotification(count);
        else requestsNotification.DisableAll();
    }

    void SetRecruitCooldown(long until)
    {
        (nextRecruitMessageTimestamp, isPostingRecruitMessage) = (until, false);
        recruitButton.Interactable = false;
        // The id of the earlier event is passed along with the new one, and the returned id is
        // kept for the next call and for OnDisable.
        recruitCooldownEventId = scheduler.Schedule(new(until.localTimeFromTimestamp(), () => recruitButton.Interactable = true), recruitCooldownEventId);
    }

    void AskToRecruit() => CharacterAlertDialog.LoadDialog("Guilds.SendRecruitMsg".Translate(),
        "Guilds.RecruitToGuild".Translate(), "Guilds.SendRecruitConfirm".Translate(), "Cancel",
        CharacterAlertDialog.DialogSentiment.Positive).onAccept += () => Recruit().Forget();

    /// <summary>
    /// Posts the message after the player has confirmed. The button is disabled meanwhile, and who
    /// enables it again depends on the outcome.
    /// </summary>
    async Task Recruit()
    {
        // Guards against a second confirmation while a message is still being sent.
        if (isPostingRecruitMessage) return;
        (isPostingRecruitMessage, recruitButton.Interactable) = (true, false);
        var answer = await chat.PostRecruitingMessage(DestroyToken);
        isPostingRecruitMessage = false;
        if (!IsAlive) return;
        // After a success the button stays disabled until the reloaded members bring the next
        // timestamp to SetRecruitCooldown.
        if (answer.IsOk)
        {
            Reload();                                             // the updated page shows when the next message is possible
            return;
        }
        // A failure triggers no reload, so the button has to be enabled here. The dialog then
        // waits for EndOfBattle.
        recruitButton.Interactable = true;
        await CharacterAlertDialog.EndOfBattle();
        CharacterAlertDialog.LoadDialog(RecruitErrorText(answer.Error.code).Translate(), cancelStringLeft: "Cancel");
    }

    /// The text for an error when the player tries to recruit guild members. Code 0 means that the server didn't respond.
    static string RecruitErrorText(int code) => code switch
    {
        0 => "General.CheckConnection",
        GuildRequestErrorCodes.GuildIsFull => "Guilds.AcceptJoinRequestErrorGuildFull",
        ChatErrorCodes.Banned => "Guilds.YouAreBannedFromChat",
        ChatErrorCodes.ModeratedMessage => "Guilds.ChatModeratedMessageError",
        ChatErrorCodes.RecruitingCooldown => "Guilds.RecruitCooldown",
        _ => "Guilds.GenericErrorMessage",
    };

    void ReportRecruitCooldown()
    {
        var seconds = nextRecruitMessageTimestamp.LocalSecondsUntilTimestamp(clock);
        // With less than a second left there is no waiting time worth showing.
        if (isPostingRecruitMessage || seconds < 1) return;
        tooltips.ShowTooltipUsingPayload(new(recruitButton.Object, new()
        {
            Description = "Guilds.RecruitAvailableIn".Translate(("timeRemaining", TimeFormatter.GetTimeDescription(seconds, shorten: true))),
            AllowHeaderDivider = false,
        }));
    }

    void AskToLeave()
    {
        // The dialog is kept in the field so that OnGuildChanged can close it when the members
        // change.
        leaveQuestion = GuildDialogHelper.GuildLeaveConfirmationDialog(displayedGuild, configuration.guildJoinIntervalHours);
        leaveQuestion.onAccept += () => Leave().Forget();
    }

    /// Leaves the guild. The screen is then updated by the change of the player's data.
    async Task Leave()
    {
        leaveButton.IsLoading = true;
        var hasLeft = await guildService.Leave();
        // The page may be destroyed during the wait, so the button is touched only if it still
        // exists. The error dialog isn't part of the page and is shown regardless.
        if (IsAlive) leaveButton.IsLoading = false;
        if (hasLeft) return;
        await CharacterAlertDialog.EndOfBattle();
        CharacterAlertDialog.LoadSomethingWentWrongDialog();
    }
}
