using System.Globalization;
using Game.Cloud;
using Game.Identity;
using Game.Inbox;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Signals;

namespace Game.Guilds.Joining;

/// Remembers the guilds that the player has asked to join and that haven't responded yet. Stored on this device for a day.
public sealed class GuildJoinRequestStore(IFirebaseManager backend, ILocalArenaPlayerProvider online, ITimeProvider clock) : SignalListenerService
{
    const string Setting = "AskedGuilds";

    public event Action? Changed;

    /// The time of the player's request to join, for each guild id.
    Dictionary<string, long> Asked => field ??= Remembered();

    public override void Initialize()
    {
        listening.To(() => backend.OnArenaMessageReceived += HearAnswer, () => backend.OnArenaMessageReceived -= HearAnswer);
        listening.To(() => online.OnArenaPlayerGuildChanged += Forget, () => online.OnArenaPlayerGuildChanged -= Forget);
    }

    public bool Contains(string? guildId) => guildId != null && Asked.ContainsKey(guildId);

    public void Add(string guildId)
    {
        Asked[guildId] = clock.Now.toTimestamp();
        Remember();
    }

    /// Removes the player's request to join a guild when the guild has answered it. Old answers are received again at each start of the game, so an answer
    /// that is older than the request is ignored.
    void HearAnswer(ArenaMessage letter)
    {
        if (letter is { type: ArenaMessage.Types.GuildJoinRequestAccepted or ArenaMessage.Types.GuildJoinRequestDeclined, guildId: { } guildId }
            && Asked.TryGetValue(guildId, out var time) && letter.time >= time && Asked.Remove(guildId)) Remember();
    }

    /// Deletes all stored requests to join a guild when the player's guild has changed, since they can no longer be accepted.
    void Forget(string? guildId)
    {
        if (Asked.Count == 0) return;
        Asked.Clear();
        Remember();
    }

    void Remember()
    {
        DeviceSettings.Store.SetString(Setting, string.Join(' ', Asked.Select(guild => $"{guild.Key}={guild.Value}")));
        DeviceSettings.Store.Save();
        Changed?.Invoke();
    }

    Dictionary<string, long> Remembered() =>
    (
        from entry in DeviceSettings.Store.GetString(Setting).Split(' ')
        let parts = entry.Split('=')
        where parts.Length == 2
        let time = long.Parse(parts[1], CultureInfo.InvariantCulture)
        where clock.Now.toTimestamp() - time < TimeSpan.MillisecondsPerDay
        select (parts[0], time)
    ).ToDictionary();
}
