using Infrastructure.Logging;
using Infrastructure.Waiting;

namespace Game.Identity;

/// The records of other players, one for each, kept up to date by the server.
public sealed partial class ArenaManager
{
    const double FULL_DETAILS_CACHE_SECONDS = 60;

    readonly Dictionary<string, ArenaExtendedPlayer> arenaPlayersCache = [];
    readonly Dictionary<string, double> fullDetailsFetchedAt = [];
    bool isHearing;

    /// When a player is asked for the first time, the record is still empty: wait for onPlayerDetailsUpdated.
    public ArenaExtendedPlayer GetPlayer(string? userId)
    {
        if (string.IsNullOrEmpty(userId)) return ArenaExtendedPlayer.UnknownPlayer();
        if (localArenaPlayer is { } local && local.userId == userId) return local;
        HearOfPlayers();
        backend.ListenToPlayerChanges(userId);                    // once for each player; but those asked for before the sign-in are listened to now
        return Cached(userId);
    }

    /// For a player who is known to have changed: fetches the record, even if that was done a moment ago.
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

    /// Only full records tell ranks, and nobody sends them: those of mates that are known are fetched again.
    public void RefreshMates()
    {
        if (localArenaPlayer?.GuildId is not { } home) return;
        foreach (var mate in arenaPlayersCache.Values.Where(known => known.GuildId == home).ToList()) RefreshOutdatedPlayer(mate.userId);
    }

    async Task FetchFullDetails(string userId)
    {
        try
        {
            if (await backend.GetPlayerFullById(userId) is not { isValidPlayer: true } record) return;
            PlayerUpdated(record);
            if (record.HasGuild) await Cached(userId).UpdateGuildData(guilds);          // the guild may have a new name
        }
        catch (Exception e)
        {
            fullDetailsFetchedAt.Remove(userId);
            VududuzLogger.LogWarning($"ArenaManager: could not refresh full details for {userId}: {e.Message}");
        }
    }

    /// Listens from the first question on, since the server sends a record only once.
    void HearOfPlayers()
    {
        if (!isHearing) subscriptionSet.To(() => backend.OnArenaPlayerUpdated += PlayerUpdated, () => backend.OnArenaPlayerUpdated -= PlayerUpdated);
        isHearing = true;
    }

    void PlayerUpdated(ArenaPlayer record)
    {
        if (record.isPublicProfile) TakePublicProfile(Cached(record.userId!), record);
        else if (localArenaPlayer is not { } local || local.userId != record.userId) Cached(record.userId!).UpdateFromArenaPlayer(record);
        else
        {
            local.UpdateFromArenaPlayer(record);
            onLocalPlayerUpdated?.Invoke();
        }
    }

    /// It tells of another guild only by the tag: then the full record is outdated, if it was ever fetched.
    void TakePublicProfile(ArenaExtendedPlayer known, ArenaPlayer record)
    {
        var hasMoved = known.lastSeenTime != 0 && known.guildTag != record.guildTag;
        known.UpdateFromPublicProfile(record);
        if (hasMoved) RefreshOutdatedPlayer(known.userId);
    }

    ArenaExtendedPlayer Cached(string userId)
        => arenaPlayersCache.TryGetValue(userId, out var known) ? known : arenaPlayersCache[userId] = Followed(new(userId));
}
