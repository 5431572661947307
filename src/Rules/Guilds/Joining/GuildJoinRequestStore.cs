using System.Globalization;
using Game.Cloud;
using Game.Identity;
using Game.Inbox;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Signals;

namespace Game.Guilds.Joining;

/// Remembers the guilds that the player has asked to join and that haven't responded yet. Stored on this device for a day.
public sealed class GuildJoinRequestStore(IFirebaseManager backend, ILocalArenaPlayerProvider arenaPlayers, ITimeProvider clock) : SignalListenerBase
{
    const string Setting = "AskedGuilds";

    public event Action? Changed;

    /// The time of the player's request to join, for each guild id.
    Dictionary<string, long> SentRequests => field ??= LoadRequests();

    public override void Initialize()
    {
        listening.To(() => backend.OnArenaMessageReceived += OnAnswerReceived, () => backend.OnArenaMessageReceived -= OnAnswerReceived);
        listening.To(() => arenaPlayers.OnArenaPlayerGuildChanged += Forget, () => arenaPlayers.OnArenaPlayerGuildChanged -= Forget);
    }

    public bool Contains(string? guildId) => guildId != null && SentRequests.ContainsKey(guildId);

    public void Add(string guildId)
    {
        SentRequests[guildId] = clock.Now.toTimestamp();
        SaveRequests();
    }

    /// Removes the player's request to join a guild when the guild has answered it. Old answers are received again at each start of the game, so an answer
    /// that is older than the request is ignored.
    void OnAnswerReceived(ArenaMessage message)
    {
        if (message is { type: ArenaMessage.Types.GuildJoinRequestAccepted or ArenaMessage.Types.GuildJoinRequestDeclined, guildId: { } guildId }
            && SentRequests.TryGetValue(guildId, out var time) && message.time >= time && SentRequests.Remove(guildId)) SaveRequests();
    }

    /// Called with the player's new guild, or with null when he has left one. Deletes all stored requests to join a guild, since they can no longer be
    /// accepted.
    void Forget(string? guildId)
    {
        if (SentRequests.Count == 0) return;
        SentRequests.Clear();
        SaveRequests();
    }

    void SaveRequests()
    {
        DeviceSettings.Store.SetString(Setting, string.Join(' ', SentRequests.Select(guild => $"{guild.Key}={guild.Value}")));
        DeviceSettings.Store.Save();
        Changed?.Invoke();
    }

    Dictionary<string, long> LoadRequests() =>
    (
        from entry in DeviceSettings.Store.GetString(Setting).Split(' ')
        let parts = entry.Split('=')
        where parts.Length == 2
        let time = long.Parse(parts[1], CultureInfo.InvariantCulture)
        where clock.Now.toTimestamp() - time < TimeSpan.MillisecondsPerDay
        select (parts[0], time)
    ).ToDictionary();
}
