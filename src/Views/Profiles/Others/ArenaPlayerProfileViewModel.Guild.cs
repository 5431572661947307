using Game.Cloud;
using Game.Guilds;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Values;

namespace Game.Profiles.Others;

/// The part of a player's profile with the actions that guild leaders and officers have for him.
partial record ArenaPlayerProfileViewModel
{
    bool isFlowRunning;

    public event Action? OnGuildJoinRequestProcessed;
    public event Action? OnGuildRemovePlayerProcessed;
    public event Action? OnGuildMemberRoleProcessed;
    public event Action? OnGuildInviteSent;

    public bool CanPromotePlayer => CanLeaderManageDisplayedGuildMember && arenaPlayer.GuildRank == GuildRank.Member;
    public bool CanDemotePlayer => CanLeaderManageDisplayedGuildMember && arenaPlayer.GuildRank == GuildRank.Officer;
    public bool CanMakeLeader => CanDemotePlayer;

    /// True if the displayed player can be removed from the guild. Officers must be demoted before.
    public bool CanRemovePlayer => CanManageDisplayedGuildMember && LocalArenaPlayer!.IsGuildLeaderOrOfficer && arenaPlayer.GuildRank == GuildRank.Member;

    public bool CanInviteToGuild => ProfileInteractionMode == ProfileInteractionMode.None && IsAnother
        && LocalArenaPlayer is { HasGuild: true, IsGuildLeaderOrOfficer: true } && !arenaPlayer.HasGuild;

    /// True if the displayed player can be muted or unmuted. Members of the same guild can't be muted, but those who were muted before can be unmuted.
    public bool CanMute => ProfileInteractionMode != ProfileInteractionMode.GuildJoinRequest && IsAnother && (!IsViewedPlayerInLocalGuild || IsPlayerMuted);

    bool IsViewedPlayerInLocalGuild => LocalArenaPlayer?.GuildId is { Length: > 0 } own && own == arenaPlayer.GuildId;
    bool CanManageDisplayedGuildMember => ProfileInteractionMode == ProfileInteractionMode.GuildMemberHandling && IsAnother && IsViewedPlayerInLocalGuild;
    bool CanLeaderManageDisplayedGuildMember => CanManageDisplayedGuildMember && LocalArenaPlayer!.IsGuildLeader;
    string OwnGuildId => LocalArenaPlayer?.GuildId ?? "";

    public Task AcceptGuildJoinRequest(CancellationToken token) => Run(new(
        Title: "Guilds.AcceptRequest".Translate(),
        Call: () => factory.Guilds.AcceptJoinRequest(OwnGuildId, arenaPlayerId!, token),
        Changed: () => arenaPlayer.UpdateFromGuildDataWithoutNotify(LocalArenaPlayer?.guildItemData),
        Succeeded: () => CharacterAlertDialog.LoadOkDialog("Guilds.ResponseAccepted".Translate(), "Guilds.AcceptRequest".Translate()),
        Failed: GuildDialogHelper.GuildAcceptJoinRequestErrorDialog,
        Done: () => OnGuildJoinRequestProcessed?.Invoke()), token);

    public Task DeclineGuildJoinRequest(CancellationToken token) => Run(new(
        Title: "Guilds.RejectRequest".Translate(),
        Call: () => factory.Guilds.DeclineJoinRequest(OwnGuildId, arenaPlayerId!, token),
        Succeeded: () => CharacterAlertDialog.LoadOkDialog("Guilds.ResponseDeclined".Translate(), "Guilds.RejectRequest".Translate()),
        Failed: _ => CharacterAlertDialog.LoadSomethingWentWrongDialog(),
        Done: () => OnGuildJoinRequestProcessed?.Invoke()), token);

    public Task RemovePlayer(CancellationToken token) => Run(new(
        Title: "Guilds.RemovePlayer".Translate(),
        Question: () => CharacterAlertDialog.LoadDialog("Guilds.ConfirmRemove".Translate(),
            "Guilds.RemovePlayer".Translate(), "Guilds.Remove".Translate(), "Cancel",
            CharacterAlertDialog.DialogSentiment.Negative),
        Call: () => factory.Guilds.RemovePlayer(OwnGuildId, arenaPlayerId!, token),
        Changed: () => arenaPlayer.UpdateFromGuildDataWithoutNotify(null),
        Succeeded: () => CharacterAlertDialog.LoadOkDialog("Guilds.PlayerRemoved".Translate(), "Guilds.RemovePlayer".Translate()),
        Failed: _ => CharacterAlertDialog.LoadSomethingWentWrongDialog(),
        Done: () => OnGuildRemovePlayerProcessed?.Invoke()), token);

    public Task PromotePlayer(CancellationToken token)
    {
        var (rank, memberName) = (arenaPlayer.GuildRank, PlayerName);
        var isMakeLeader = rank == GuildRank.Officer;
        var title = (isMakeLeader ? "Guilds.MakeLeader" : "Guilds.Promote").Translate();
        return Run(new(
            title,
            Question: () => GuildDialogHelper.GuildPromoteConfirmationDialog(isMakeLeader, memberName),
            Call: () => CallIfRankUnchanged(rank, () => factory.Guilds.PromoteMember(OwnGuildId, arenaPlayerId!, rank, token)),
            Changed: () => RefreshGuildRolesAfterSuccessfulPromotion(rank),
            Succeeded: () => GuildDialogHelper.GuildPromoteSuccessDialog(isMakeLeader, memberName),
            Failed: error => GuildDialogHelper.GuildMemberRoleActionErrorDialog(error, title),
            Done: () => OnGuildMemberRoleProcessed?.Invoke()), token);
    }

    public Task DemotePlayer(CancellationToken token)
    {
        var (rank, memberName) = (arenaPlayer.GuildRank, PlayerName);
        return Run(new(
            Title: "Guilds.Demote".Translate(),
            Question: () => GuildDialogHelper.GuildDemoteConfirmationDialog(memberName),
            Call: () => CallIfRankUnchanged(rank, () => factory.Guilds.DemoteMember(OwnGuildId, arenaPlayerId!, token)),
            Changed: () => RefreshGuildRolesAfterSuccessfulDemotion(rank),
            Succeeded: () => GuildDialogHelper.GuildDemoteSuccessDialog(memberName),
            Failed: error => GuildDialogHelper.GuildMemberRoleActionErrorDialog(error, "Guilds.Demote".Translate()),
            Done: () => OnGuildMemberRoleProcessed?.Invoke()), token);
    }

    /// Invites the displayed player to the guild. OnGuildInviteSent is raised as soon as the server has accepted the invitation, not when the confirmation is
    /// closed.
    public Task InviteToGuild(CancellationToken token) => Run(new(
        Title: "Guilds.InviteConfirmTitle".Translate(),
        Question: () => GuildDialogHelper.GuildInviteConfirmationDialog(PlayerName),
        Call: () => factory.Guilds.SendInvite(arenaPlayerId!, token),
        Succeeded: () =>
        {
            var dialog = GuildDialogHelper.GuildInviteSentDialog();
            OnGuildInviteSent?.Invoke();
            return dialog;
        },
        Failed: GuildDialogHelper.GuildInviteErrorDialog), token);

    /// Updates the ranks in the guild immediately after a promotion, until the server sends the new data. `targetGuildRank` is the member's rank before it.
    /// If he has become the leader, the player himself is an officer now.
    void RefreshGuildRolesAfterSuccessfulPromotion(GuildRank targetGuildRank)
    {
        if (targetGuildRank == GuildRank.Officer)
        {
            arenaPlayer.RefreshGuildRank(GuildRank.Leader);
            LocalArenaPlayer?.RefreshGuildRank(GuildRank.Officer);
        }
        else if (targetGuildRank == GuildRank.Member) arenaPlayer.RefreshGuildRank(GuildRank.Officer);
    }

    void RefreshGuildRolesAfterSuccessfulDemotion(GuildRank targetGuildRank)
    {
        if (targetGuildRank == GuildRank.Officer) arenaPlayer.RefreshGuildRank(GuildRank.Member);
        else if (targetGuildRank == GuildRank.Leader) arenaPlayer.RefreshGuildRank(GuildRank.Officer);
    }

    /// Calls the server if the displayed player still has this guild rank. Otherwise fails, since the call would have another effect than the local player
    /// was asked about.
    Task<Result<EmptyResult>> CallIfRankUnchanged(GuildRank rank, Func<Task<Result<EmptyResult>>> call) => arenaPlayer.GuildRank == rank ? call()
        : Task.FromResult(new Result<EmptyResult>(new ErrorData("The rank has changed", GuildRequestErrorCodes.InvalidRankChange), ResultErrorReportMode.None));

    /// Performs a guild action: asks the player for confirmation, calls the server and shows the result. Only one action can run at a time. If cancelled,
    /// nothing more is shown.
    async Task Run(Flow flow, CancellationToken token)
    {
        if (isFlowRunning) return;
        if (!factory.Connection.IsConnectedToInternet)
        {
            CharacterAlertDialog.LoadNotConnectedDialog();
            return;
        }
        isFlowRunning = true;
        try
        {
            if (flow.Question is { } ask && !await ask().Answer() || token.IsCancellationRequested) return;
            var loading = CharacterAlertDialog.LoadLoadingDialog(flow.Title, "Guilds.SendingResponse".Translate());
            Result<EmptyResult> answer;
            try { answer = await flow.Call(); }
            finally { loading.CloseIfShowing(); }
            if (token.IsCancellationRequested) return;
            if (!answer.IsOk)
            {
                factory.Online.RefreshOutdatedPlayer(arenaPlayerId);           // the displayed data may be outdated
                var refusal = flow.Failed(answer.Error);
                if (ProfileInteractionMode == ProfileInteractionMode.GuildJoinRequest && answer.Error.IsAnswered)
                    refusal.OnScreenStopEvent += flow.Done;                 // returns to the list of requests to join, since this one may no longer exist
                return;
            }
            flow.Changed?.Invoke();
            flow.Succeeded().OnScreenStopEvent += flow.Done;        // even if the message is closed in another way
        }
        finally { isFlowRunning = false; }
    }

    sealed record Flow(string Title, Func<Task<Result<EmptyResult>>> Call, Func<CharacterAlertDialog> Succeeded, Func<ErrorData, CharacterAlertDialog> Failed,
        Action? Done = null, Action? Changed = null, Func<CharacterAlertDialog>? Question = null);
}
