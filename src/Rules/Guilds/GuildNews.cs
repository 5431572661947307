/*
 * Keeps one database listener on the counters of the player's guild and raises Told for each
 * matter whose counter has changed. Follow moves the listener to another guild, ListenAgain
 * retries when the Firebase state changes, and Take compares each snapshot with the one before it,
 * held in known.
 */
using Game.Cloud;
using Game.Identity;
using Infrastructure.Cloud;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Guilds;

/// Tells what others have changed in the player's guild, so that open pages follow.
public sealed class GuildNews(IFirebaseManager firebase, ILocalArenaPlayerProvider online, IGuildBackendServices guilds) : ListeningService
{
    string? guildId;
    IDisposable? line;
    Dictionary<string, int>? known;

    public event Action<GuildMatter>? Told;

    public override void Initialize()
    {
        online.RunWhenLocalPlayerReady(player =>
        {
            listening.To(() => online.OnArenaPlayerGuildChanged += Follow, () => online.OnArenaPlayerGuildChanged -= Follow);
            Follow(player.GuildId);
        });
        listening.To(() => firebase.OnFirebaseStateUpdated += ListenAgain, () => firebase.OnFirebaseStateUpdated -= ListenAgain);
        // Nothing to subscribe to here; this registers HangUp as the cleanup for the database
        // listener.
        listening.To(() => { }, HangUp);
    }

    void Follow(string? next)
    {
        if (next == guildId) return;
        // The old listener must go first, since Listen does nothing while line is set. Clearing
        // known keeps the new guild's counters from being compared with the old guild's.
        HangUp();
        (guildId, known) = (next, null);
        Listen();
    }

    void ListenAgain(FirebaseStates state, string? userId) => Listen();

    void Listen()
    {
        if (guildId is null || line is not null || firebase.InternalDatabaseRef is not { } database) return;
        line = database.Listen($"guild-news/{guildId}", Take, _ => HangUp());
    }

    /// <summary>
    /// Leaves known as it is, so that changes made while the listener was down are told by the next
    /// snapshot.
    /// </summary>
    void HangUp()
    {
        line?.Dispose();
        line = null;
    }

    /// The first answer only tells where the counting stands.
    void Take(DataSnapshot snapshot)
    {
        var present = snapshot.Json is { } json ? BackendJson.Read<Dictionary<string, int>>(json)! : [];
        var before = known;
        known = present;
        if (before is null) return;
        foreach (var matter in Enum.GetValues<GuildMatter>())
            if (present.GetValueOrDefault($"{matter}") != before.GetValueOrDefault($"{matter}")) Tell(matter);
    }

    void Tell(GuildMatter matter)
    {
        if (matter == GuildMatter.Members && online.LocalArenaPlayer is { } player)
        {
            guilds.InvalidateGuildBaseDataCache(guildId);
            player.UpdateGuildData(guilds).Forget();
        }
        Told?.Invoke(matter);
    }
}
