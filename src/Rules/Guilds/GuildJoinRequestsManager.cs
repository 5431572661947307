using Game.Identity;
using Infrastructure.Cloud;
using Infrastructure.Signals;
using Infrastructure.Waiting;

namespace Game.Guilds;

/// The players who have asked to join the player's guild. Empty for members whose rank doesn't allow them to accept others.
public interface IGuildJoinRequestsManager
{
    event Action? OnJoinRequestsUpdated;

    IReadOnlyList<GuildJoinRequest> JoinRequests { get; }

    /// Updates the list of players who have asked to join the guild. False if the server hasn't responded; the list is unchanged then.
    Task<bool> UpdateJoinRequests();
    void RemoveRequestLocally(int index);
}

public sealed class GuildJoinRequestsManager(IGuildBackendServices guilds, ILocalArenaPlayerProvider arenaPlayers, GuildChangeMonitor guildChanges)
    : SignalListenerBase, IGuildJoinRequestsManager
{
    readonly List<GuildJoinRequest> joinRequests = [];
    bool didOpen;

    public event Action? OnJoinRequestsUpdated;

    public IReadOnlyList<GuildJoinRequest> JoinRequests => joinRequests;

    bool MayOpen => arenaPlayers.LocalArenaPlayer is { HasGuild: true, IsGuildLeaderOrOfficer: true };

    public override void Initialize()
    {
        arenaPlayers.RunWhenLocalPlayerReady(player =>
        {
            UpdateJoinRequests().Forget();
            listening.To(() => player.onPlayerDetailsUpdated += OnPlayerDetailsUpdated, () => player.onPlayerDetailsUpdated -= OnPlayerDetailsUpdated);
        });
        listening.To(() => arenaPlayers.OnArenaPlayerGuildChanged += OnPlayerGuildChanged,
            () => arenaPlayers.OnArenaPlayerGuildChanged -= OnPlayerGuildChanged);
        listening.To(() => guildChanges.GuildChanged += OnGuildChanged, () => guildChanges.GuildChanged -= OnGuildChanged);
    }

    public async Task<bool> UpdateJoinRequests()
    {
        didOpen = MayOpen;
        if (!didOpen || arenaPlayers.LocalArenaPlayer?.GuildId is not { } guildId)
        {
            if (joinRequests.Count > 0) SetRequests([]);
            return true;
        }
        var answer = await guilds.GetGuildJoinRequests(guildId);
        if (answer.IsOk && MayOpen && arenaPlayers.LocalArenaPlayer?.GuildId == guildId) SetRequests(answer.Value.requests ?? []);
        return answer.IsOk;
    }

    public void RemoveRequestLocally(int index)
    {
        if (index < 0 || index >= joinRequests.Count) return;
        joinRequests.RemoveAt(index);
        OnJoinRequestsUpdated?.Invoke();
    }

    void SetRequests(List<GuildJoinRequest> requests)
    {
        joinRequests.Clear();
        joinRequests.AddRange(requests);
        OnJoinRequestsUpdated?.Invoke();
    }

    void OnPlayerGuildChanged(string? guildId) => UpdateJoinRequests().Forget();

    void OnGuildChanged(GuildNewsTopic topic)
    {
        if (topic == GuildNewsTopic.Door) UpdateJoinRequests().Forget();
    }

    /// Updates the list of requests to join the guild when the player was promoted or demoted, since his rank determines whether he can see them.
    void OnPlayerDetailsUpdated()
    {
        if (MayOpen != didOpen) UpdateJoinRequests().Forget();
    }
}
