using Game.Cloud;
using Game.Identity;
using Infrastructure.Cloud;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Guilds;

/// Notifies about changes that others have made to the player's guild, so that open pages are updated.
public sealed class GuildChangeMonitor(IFirebaseManager firebase, ArenaManager online, IGuildBackendServices guilds, IInternetConnectionManager connection)
    : SignalListenerService
{
    string? guildId;
    IDisposable? line;
    Dictionary<string, int>? heard, told;

    public event Action<GuildNewsTopic>? GuildChanged;

    public override void Initialize()
    {
        online.RunWhenLocalPlayerReady(player =>
        {
            listening.To(() => online.OnArenaPlayerGuildChanged += Follow, () => online.OnArenaPlayerGuildChanged -= Follow);
            Follow(player.GuildId);
        });
        listening.To(() => firebase.OnFirebaseStateUpdated += ListenAgain, () => firebase.OnFirebaseStateUpdated -= ListenAgain);
        listening.To(() => connection.OnInternetConnectionChanged += TellNews, () => connection.OnInternetConnectionChanged -= TellNews);
        listening.To(() => { }, HangUp);
    }

    void Follow(string? next)
    {
        if (next == guildId) return;
        HangUp();
        (guildId, heard, told) = (next, null, null);
        Listen();
    }

    void ListenAgain(FirebaseStates state, string? userId) => Listen();

    void Listen()
    {
        if (guildId is null || line is not null || firebase.InternalDatabaseRef is not { } database) return;
        line = database.Listen($"guild-news/{guildId}", Take, _ => HangUp());
    }

    void HangUp()
    {
        line?.Dispose();
        line = null;
    }

    void Take(DataSnapshot snapshot)
    {
        heard = snapshot.Json is { } json ? BackendJsonSerializer.Read<Dictionary<string, int>>(json)! : [];
        TellNews();
    }

    /// Notifies listeners of changes of the guild since the last known state. The first response only sets that state. Waits until the connection counts as
    /// restored, since listeners request data from the server.
    void TellNews()
    {
        if (heard is null || !connection.IsConnectedToInternet) return;
        (var before, told) = (told, heard);
        if (before is null) return;
        foreach (var matter in Enum.GetValues<GuildNewsTopic>())
            if (heard.GetValueOrDefault($"{matter}") != before.GetValueOrDefault($"{matter}")) Tell(matter);
    }

    void Tell(GuildNewsTopic matter)
    {
        if (matter == GuildNewsTopic.Members && online.LocalArenaPlayer is { } player)
        {
            guilds.InvalidateGuildBaseDataCache(guildId);
            player.UpdateGuildData(guilds).Forget();
            online.RefreshMates();
        }
        GuildChanged?.Invoke(matter);
    }
}
