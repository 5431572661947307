using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Identity;

/// The part that provides the data of other players. They are cached and kept up to date by the server.
public sealed partial class ArenaManager
{
    const double FULL_DETAILS_CACHE_SECONDS = 60;

    readonly Dictionary<string, ArenaExtendedPlayer> arenaPlayersCache = [];
    readonly Dictionary<string, double> fullDetailsFetchedAt = [];
    bool isHearing;

    /// Gets a player's data. On the first request they are still empty; wait for onPlayerDetailsUpdated.
    public ArenaExtendedPlayer GetPlayer(string? userId)
    {
        if (string.IsNullOrEmpty(userId)) return ArenaExtendedPlayer.UnknownPlayer();
        if (localArenaPlayer is { } local && local.userId == userId) return local;
        ListenToPlayers();
        backend.ListenToPlayerChanges(userId);                    // listens only once per player, and also to players requested before the sign-in
        return GetOrAddPlayer(userId);
    }

    /// Fetches the data of a player that are known to be outdated, even if they were fetched recently.
    public void RefreshOutdatedPlayer(string? userId)
    {
        fullDetailsFetchedAt.Remove(userId ?? "");
        RefreshPlayerFullDetails(userId);
    }

    public void RefreshPlayerFullDetails(string? userId)
    {
        if (string.IsNullOrEmpty(userId)) return;
        if (localArenaPlayer is { } local && local.userId == userId)
        {
            local.CountArmy();
            return;
        }
        if (fullDetailsFetchedAt.TryGetValue(userId, out var last) && frameScheduler.UnscaledTime - last < FULL_DETAILS_CACHE_SECONDS) return;
        fullDetailsFetchedAt[userId] = frameScheduler.UnscaledTime;
        FetchFullDetails(userId).Forget();
    }

    /// Updates the known members of the player's guild. Their ranks are only part of the complete data, which the server doesn't send by itself.
    public void RefreshGuildMembers()
    {
        if (localArenaPlayer?.GuildId is not { } ownGuildId) return;
        foreach (var member in arenaPlayersCache.Values.Where(known => known.GuildId == ownGuildId).ToList()) RefreshOutdatedPlayer(member.userId);
    }

    async Task FetchFullDetails(string userId)
    {
        try
        {
            if (await backend.GetPlayerFullById(userId) is not { isValidPlayer: true } record) return;
            PlayerUpdated(record);
            if (record.HasGuild) await GetOrAddPlayer(userId).UpdateGuildData(guilds);          // the guild may have been renamed
        }
        catch (Exception e)
        {
            fullDetailsFetchedAt.Remove(userId);
            VududuzLogger.LogWarning($"ArenaManager: could not refresh full details for {userId}: {e.Message}");
        }
    }

    /// Starts listening to changes of other players' data, such as their names. Must happen before the first player is requested, since the server sends the
    /// data of an unchanged player only once.
    void ListenToPlayers()
    {
        if (!isHearing) subscriptionSet.To(() => backend.OnArenaPlayerUpdated += PlayerUpdated, () => backend.OnArenaPlayerUpdated -= PlayerUpdated);
        isHearing = true;
    }

    void PlayerUpdated(ArenaPlayer record)
    {
        if (record.isPublicProfile) TakePublicProfile(GetOrAddPlayer(record.userId!), record);
        else if (localArenaPlayer is not { } local || local.userId != record.userId) GetOrAddPlayer(record.userId!).UpdateFromArenaPlayer(record);
        else
        {
            local.UpdateFromArenaPlayer(record);
            onLocalPlayerUpdated?.Invoke();
        }
    }

    /// Updates a player from his public profile. It contains only the guild's tag, so if that has changed, the complete data are fetched again.
    void TakePublicProfile(ArenaExtendedPlayer known, ArenaPlayer record)
    {
        var hasMoved = known.lastSeenTime != 0 && known.guildTag != record.guildTag;
        known.UpdateFromPublicProfile(record);
        if (hasMoved) RefreshOutdatedPlayer(known.userId);
    }

    ArenaExtendedPlayer GetOrAddPlayer(string userId)
        => arenaPlayersCache.TryGetValue(userId, out var known) ? known : arenaPlayersCache[userId] = WithGuildListener(new(userId));
}
