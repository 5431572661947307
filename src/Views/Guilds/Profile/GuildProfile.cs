/*
 * Shows a guild in a popup and lets the player join it or apply. LoadState must supply the view
 * model before the popup is enabled, because SetupUI reads the guild from it. Both action buttons
 * lead to HandleJoinOrRequest, which gives the join handler callbacks for success, completion and
 * failure. A failure goes to Reload, which fetches the guild again and redraws or closes the popup
 * if it still shows the same view model.
 */
using Game.Analytics;
using Game.Guilds.Joining;
using Game.Guilds.Members;
using Game.Guilds.Regions;
using Game.Identity;
using Game.Kit;
using Game.Players;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Guilds.Profile;

/// The public profile of a guild, with a button to join it or to ask for that.
public sealed class GuildProfile : ModalPopup, IUIControllerViewVoidPayload
{
    [Inject] readonly IGuildJoinHandler guildJoinHandler = null!;
    [Inject] readonly IGuildBackendServices guilds = null!;
    [Inject] readonly GuildJoinRequestStore joinRequests = null!;
    [Inject] readonly IGuildInteractionManager guildInteractionManager = null!;
    [Inject] readonly ILocalArenaPlayerProvider arenaPlayers = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;
    GuildProfileViewModel viewModel = null!;
    /// <summary>
    /// True while a request to join is running, so that a second click on either button is ignored.
    /// </summary>
    bool isAsking;

    public required GuildDetailedInfoPanel guildInfoPanel { get; init; }
    public required GuildMemberList guildMemberList { get; init; }
    public required GuildFlag guildFlag { get; init; }
    public required ActionButton joinButton { get; init; }
    public required ActionButton requestInviteButton { get; init; }
    public required ActionButton okButton { get; init; }

    GuildItemData Guild => viewModel.GuildItemData;

    public override void LoadState(object state)
    {
        viewModel = (GuildProfileViewModel)state;
        // If the popup isn't on yet, OnEnable does this instead.
        if (IsOn) SetupUI();
    }

    protected override void OnCreate()
    {
        okButton.Clicked += Close;
        joinButton.Clicked += () => HandleJoinOrRequest().Forget();
        requestInviteButton.Clicked += () => HandleJoinOrRequest().Forget();
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => guildInteractionManager.OnAllowGuildInteractionsChanged += RefreshJoinButtonStatus,
            () => guildInteractionManager.OnAllowGuildInteractionsChanged -= RefreshJoinButtonStatus);
        // A change in the stored requests can turn the request button into "applied" without
        // loading the guild again.
        ListenWhileOn(() => joinRequests.Changed += ShowJoinState, () => joinRequests.Changed -= ShowJoinState);
        SetupUI();
    }

    void SetupUI()
    {
        ShowJoinState();
        guildInfoPanel.DisplayGuild(Guild);
        guildFlag.LoadFlag(Guild.RegionId);
        guildMemberList.LoadMembers(Guild.guildId!, displayStatuses: true).Forget();
    }

    /// <summary>
    /// Chooses the visible button and its state. It sets everything from scratch, since it runs
    /// again for other guilds and after each change of the stored requests.
    /// </summary>
    void ShowJoinState()
    {
        var isOwn = arenaPlayers.LocalArenaPlayer is { HasGuild: true } player && player.GuildId == Guild.guildId;
        // An invitation makes the guild count as open, so the player gets the join button even
        // where others have to apply.
        var (isOpen, isFull) = (viewModel.IsInvite || Guild.joinType == GuildJoinType.Open, Guild.memberCount >= GameConsts.Guilds.MAX_GUILD_MEMBERS);
        okButton.Object.SetActive(isOwn);
        requestInviteButton.Object.SetActive(!isOwn && !isOpen);
        // The three conditions exclude each other: OK for the player's own guild, otherwise either
        // the request or the join button.
        joinButton.Object.SetActive(!isOwn && isOpen);

        (joinButton.Text, requestInviteButton.Text) = ("Guilds.JoinGuild".Translate(), "Guilds.AskToJoin".Translate());
        joinButton.Interactable = requestInviteButton.Interactable = !isFull;
        RefreshJoinButtonStatus();
        // The first matching case wins: full, then too little power, then already applied. With
        // 12000 required and a power of 9000, the request button shows the minimum and is
        // disabled, even if a request is stored. A required power below 1 skips that check, as
        // does an invitation.
        if (isFull) joinButton.Text = requestInviteButton.Text = "Guilds.GuildIsFull".Translate();
        else if (!viewModel.IsInvite && Guild.requiredPower >= 1 && Power() < Guild.requiredPower)
            (requestInviteButton.Text, requestInviteButton.Interactable) =
                ($"{"Guilds.MinPower".Translate()} {Guild.requiredPower.ToGameString(From10K)}", false);
        else if (joinRequests.Contains(Guild.guildId)) (requestInviteButton.Text, requestInviteButton.Interactable) = ("Guilds.Applied".Translate(), false);
    }

    int Power() => PowerCalculationHelper.CalcArmyStrength(players.LocalPlayer?.AllCharacters, players.LocalPlayer?.AllDragons);

    /// Shows the button as loading while another guild action is in progress.
    void RefreshJoinButtonStatus() => joinButton.IsLoading = !guildInteractionManager.AllowGuildInteractions;

    /// Joins the displayed guild, or sends a request to join it. Remembers which guild it was, since the player may look at another one when the server
    /// responds.
    async Task HandleJoinOrRequest()
    {
        var shown = viewModel;
        var (guild, isInvite) = (shown.GuildItemData, shown.IsInvite);
        // The checks run before isAsking is set, so a refusal leaves the buttons usable.
        if (isAsking || !guildJoinHandler.RunPreJoinChecks(guild.memberCount, guild.requiredPower, isInvite)) return;
        // Reset in the finally block, so that an exception doesn't block later attempts.
        isAsking = true;
        try
        {
            var callbacks = new GuildJoinCallbacks(
                onJoinedGuild: () => OnJoinedGuild(guild), onCompleted: CloseIfShowing, onFailed: () => Reload(shown).Forget());
            if (isInvite) await guildJoinHandler.HandleInviteJoin(guild.guildId!, guild.displayName!, callbacks);
            else await guildJoinHandler.HandleGuildJoin(guild.guildId!, guild.displayName!, guild.joinType, callbacks);
        }
        finally { isAsking = false; }
    }

    /// Updates the displayed guild after the player couldn't join it, since this means that the data were outdated.
    async Task Reload(GuildProfileViewModel shown)
    {
        var guild = shown.GuildItemData;
        // Without this, the next call could return the same outdated data from the cache.
        guilds.InvalidateGuildBaseDataCache(guild.guildId);
        var answer = await guilds.GetGuildBaseData(guild.guildId);
        // A guild that no longer exists is a result of its own. Other errors end the method and
        // leave the displayed data as they are.
        var isGone = answer is { IsOk: false, Error.code: GuildRequestErrorCodes.GuildDoesNotExist };
        if (answer.IsOk) guild.Copy(answer.Value);
        else if (!isGone) return;
        // Comes before the checks below, so that listeners of the view model are told even if the
        // popup has been closed or shows another guild.
        shown.Renewed?.Invoke(isGone);
        if (!IsAlive || viewModel != shown) return;
        if (isGone) CloseIfShowing();
        else if (IsOn) SetupUI();
    }

    void OnJoinedGuild(GuildItemData guild)
    {
        // Uses the guild captured at the click, which may differ from the one displayed now.
        arenaPlayers.SetGuildForLocalPlayer(guild);
        analytics.ReportJoinGuild(guild.guildId!, guild.joinType, guild.requiredPower);
    }
}
