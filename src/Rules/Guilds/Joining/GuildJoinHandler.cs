/*
 * Takes a player into a guild, either directly, by invite or by a request that the guild must
 * accept. The caller runs the checks first, then one of the two handlers, which lead to Join or
 * SendJoinRequest. Both hold the lock of IGuildInteractionManager while they talk to the server
 * through Send, and release it before they show the result. Only a successful join starts the
 * waiting time; a successful request is remembered in the GuildJoinRequestStore instead.
 */
using Game.Campaign;
using Game.Cloud;
using Game.Guilds.Activities;
using Game.Identity;
using Game.LiveEvents.GuildEvents;
using Game.Players;
using Game.Saves;
using Game.Wording;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Values;

namespace Game.Guilds.Joining;

public sealed class GuildJoinHandler(
    IGuildBackendServices guilds, IBackendServices backend, IGuildChangeIntervalChecker interval,
    IGuildInteractionManager interactions, IGuildJoinDialogs dialogs,
    IUnlockConditionsManager unlocks, IInternetConnectionManager connection, ILocalArenaPlayerProvider arenaPlayers, ILocalPlayerProvider players,
    IGuildEventsManager events, IGuildActivitiesManager activities, ISaveGameService saves, GuildJoinRequestStore joinRequests)
    : IGuildJoinHandler
{
    /// <summary>
    /// Calculated anew at each access, so the check and the later update on the server can see
    /// different values if the army changes between them.
    /// </summary>
    int Power => PowerCalculationHelper.CalcArmyStrength(players.LocalPlayer?.AllCharacters, players.LocalPlayer?.AllDragons);

    public bool RunPreJoinChecks(int memberCount, int requiredPower, bool isInvite)
    {
        if (!interactions.AllowGuildInteractions) return false;
        // The first check that fails decides the dialog, so the order matters. The wait is rounded
        // up to whole seconds: with 200 ms left it is 1 and still blocks. A required power of 500
        // refuses 499 and admits 500.
        if (interval.SecondsUntilGuildJoinAllowed() is >= 1 and var wait) dialogs.ReportWait(wait);
        else if (!unlocks.IsUnlocked(UnlockItemType.Guilds)) dialogs.ReportLocked(unlocks.LockedFeatureTooltipText(UnlockItemType.Guilds) ?? "");
        else if (memberCount >= GameConsts.Guilds.MAX_GUILD_MEMBERS) dialogs.ReportFull();
        else if (requiredPower >= 1 && !isInvite && Power is var power && power < requiredPower) dialogs.ReportTooWeak(requiredPower, power);
        else if (!connection.IsConnectedToInternet) dialogs.ReportNotConnected();
        else return true;
        return false;
    }

    public async Task HandleGuildJoin(string guildId, string displayName, GuildJoinType joinType, GuildJoinCallbacks callbacks)
    {
        var isRequest = joinType != GuildJoinType.Open;
        // Asked before the lock is taken, so an open dialog doesn't block other guild operations.
        // Staying ends the method without any callback.
        if (arenaPlayers.LocalArenaPlayer?.HasGuild == true && !await dialogs.ConfirmSwitch(displayName, isRequest)) return;
        if (isRequest) await SendJoinRequest(guildId, displayName, callbacks);
        else await Join(() => guilds.JoinGuild(guildId), displayName, callbacks);
    }

    public Task HandleInviteJoin(string guildId, string displayName, GuildJoinCallbacks callbacks)
        => Join(() => guilds.JoinViaInvite(guildId), displayName, callbacks);

    async Task SendJoinRequest(string guildId, string displayName, GuildJoinCallbacks callbacks)
    {
        Result<EmptyResult> answer;
        using (var operation = interactions.Begin())
        {
            // Another operation has begun since the checks. Nothing was sent, so no callback runs.
            if (operation == null) return;
            callbacks.onStarted?.Invoke();
            using var asking = dialogs.ShowAsking();
            answer = await Send(() => guilds.AddJoinRequest(guildId));
        }
        if (!answer.IsOk)
        {
            Refuse(answer.Error, callbacks);
            return;
        }
        BugsnagWrapper.Breadcrumb($"Sent a join request to guild {displayName}.");
        // Remembered only after the server has accepted the request, so a failed one leaves no
        // entry behind.
        joinRequests.Add(guildId);
        await dialogs.ReportRequestSent();
        callbacks.onCompleted?.Invoke();
    }

    async Task Join(Func<Task<Result<EmptyResult>>> join, string displayName, GuildJoinCallbacks callbacks)
    {
        Result<EmptyResult> answer;
        using (var operation = interactions.Begin())
        {
            if (operation == null) return;
            callbacks.onStarted?.Invoke();
            answer = await Send(join);
            if (answer.IsOk)
            {
                // Awaited inside the lock and before onJoinedGuild, so that the callback doesn't
                // run while the refresh is still loading.
                if (arenaPlayers.LocalArenaPlayer is { HasGuild: false }) await Refresh();
                callbacks.onJoinedGuild?.Invoke();
            }
        }
        if (!answer.IsOk)
        {
            Refuse(answer.Error, callbacks);
            return;
        }
        // Begins after success only, so a refused attempt costs no waiting time. It is saved
        // before the welcome dialog, which may stay open for long.
        interval.StartWait();
        saves.Save();
        await dialogs.Welcome(displayName);
        callbacks.onCompleted?.Invoke();
    }

    /// Sends a request to join a guild. Before that, fetches the old guild's results of finished events, which aren't available later, and updates the
    /// player's power on the server, which compares it with the power that the guild requires.
    async Task<Result<EmptyResult>> Send(Func<Task<Result<EmptyResult>>> call)
    {
        if (arenaPlayers.LocalArenaPlayer is { HasGuild: true })
        {
            // If this fails, the join is given up before the server is asked, and the player keeps
            // his old guild.
            if (!await events.FinalizeEndedEventsBeforeLeavingGuild(CancellationToken.None))
                return new(new("The last guild cannot be asked"), ResultErrorReportMode.None);
            await activities.CatchUp();
        }
        var result = await backend.ExecuteRemoteFunctionWithData<EmptyResult>("users-updateUserData", backend.Parameters(("totalArmyPower", Power)));
        // A failed power update is returned like a refused join, and the join itself isn't sent.
        return result.IsOk ? await call() : result;
    }

    /// Updates the player's data after he has joined a guild. An error is only logged, since he is a member of the guild anyway.
    async Task Refresh()
    {
        try { await arenaPlayers.RefreshCurrentPlayer(); }
        catch (Exception e) { VududuzLogger.LogReportedException(e, nameof(GuildJoinHandler)); }
    }

    /// <summary>
    /// Both callers have released the lock by now, so onFailed can begin a new operation.
    /// </summary>
    void Refuse(ErrorData error, GuildJoinCallbacks callbacks)
    {
        dialogs.ReportError(error);
        callbacks.onFailed?.Invoke();
    }
}
