/*
 * Listens to a set of counters per guild in the Firebase database and raises GuildChanged for each
 * topic whose counter differs from the last reported one. SwitchGuild follows the player's guild,
 * Listen opens the line, and OnSnapshotReceived stores the counters for NotifyChanges to compare.
 * Changes that arrive offline wait in received until the connection returns.
 */
using Game.Cloud;
using Game.Identity;
using Infrastructure.Cloud;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Guilds;

/// Notifies about changes that others have made to the player's guild, so that open pages are updated.
public sealed class GuildChangeMonitor(IFirebaseManager firebase, ArenaManager arenaManager, IGuildBackendServices guilds,
    IInternetConnectionManager connection)
    : SignalListenerBase
{
    string? guildId;
    IDisposable? line;
    Dictionary<string, int>? received, reported;

    public event Action<GuildNewsTopic>? GuildChanged;

    public override void Initialize()
    {
        arenaManager.RunWhenLocalPlayerReady(player =>
        {
            listening.To(() => arenaManager.OnArenaPlayerGuildChanged += SwitchGuild, () => arenaManager.OnArenaPlayerGuildChanged -= SwitchGuild);
            SwitchGuild(player.GuildId);
        });
        listening.To(() => firebase.OnFirebaseStateUpdated += ListenAgain, () => firebase.OnFirebaseStateUpdated -= ListenAgain);
        listening.To(() => connection.OnInternetConnectionChanged += NotifyChanges, () => connection.OnInternetConnectionChanged -= NotifyChanges);
        listening.To(() => { }, StopListening);
    }

    void SwitchGuild(string? next)
    {
        // An unchanged guild keeps its line and counters. For another guild both sets are cleared,
        // or its first snapshot would be compared with the old guild's counters.
        if (next == guildId) return;
        StopListening();
        (guildId, received, reported) = (next, null, null);
        Listen();
    }

    void ListenAgain(FirebaseStates state, string? userId) => Listen();

    void Listen()
    {
        // May be called repeatedly: it does nothing while a line is open, and a later Firebase
        // state update retries if the database isn't available yet.
        if (guildId is null || line is not null || firebase.InternalDatabaseRef is not { } database) return;
        line = database.Listen($"guild-news/{guildId}", OnSnapshotReceived, _ => StopListening());
    }

    void StopListening()
    {
        line?.Dispose();
        line = null;
    }

    void OnSnapshotReceived(DataSnapshot snapshot)
    {
        received = snapshot.Json is { } json ? BackendJsonSerializer.Read<Dictionary<string, int>>(json)! : [];
        NotifyChanges();
    }

    /// Notifies listeners of changes of the guild since the last known state. The first response only sets that state. Waits until the connection counts as
    /// restored, since listeners request data from the server.
    void NotifyChanges()
    {
        if (received is null || !connection.IsConnectedToInternet) return;
        (var before, reported) = (reported, received);
        // If Members goes from 3 to 5 while offline, this raises one notification, not two. A
        // missing counter counts as 0.
        if (before is null) return;
        foreach (var topic in Enum.GetValues<GuildNewsTopic>())
            if (received.GetValueOrDefault($"{topic}") != before.GetValueOrDefault($"{topic}")) NotifyChanged(topic);
    }

    void NotifyChanged(GuildNewsTopic topic)
    {
        if (topic == GuildNewsTopic.Members && arenaManager.LocalArenaPlayer is { } player)
        {
            // Must come before UpdateGuildData, which could otherwise get cached data up to 60
            // seconds old.
            guilds.InvalidateGuildBaseDataCache(guildId);
            player.UpdateGuildData(guilds).Forget();
            arenaManager.RefreshGuildMembers();
        }
        GuildChanged?.Invoke(topic);
    }
}
