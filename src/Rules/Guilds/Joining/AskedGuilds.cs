using System.Globalization;
using Infrastructure.Clocks;
using Infrastructure.Device;

namespace Game.Guilds.Joining;

/// The guilds that the player has asked to join, and that haven't answered yet. This device remembers them for a day.
public sealed class AskedGuilds(ITimeProvider clock)
{
    const string Setting = "AskedGuilds";
    static readonly TimeSpan memory = TimeSpan.FromDays(1);

    public event Action? Changed;

    HashSet<string> Ids => field ??= Remembered();

    public bool Contains(string? guildId) => guildId != null && Ids.Contains(guildId);

    public void Add(string guildId)
    {
        Ids.Add(guildId);
        Remember();
    }

    public void Clear()
    {
        Ids.Clear();
        Remember();
    }

    /// Saves the time of the last request, then the guilds' ids.
    void Remember()
    {
        DeviceSettings.Store.SetString(Setting, string.Join(' ', [clock.Now.Ticks.ToString(CultureInfo.InvariantCulture), .. Ids]));
        DeviceSettings.Store.Save();
        Changed?.Invoke();
    }

    HashSet<string> Remembered() =>
        DeviceSettings.Store.GetString(Setting).Split(' ') is [var time, .. var guilds] && long.TryParse(time, CultureInfo.InvariantCulture, out var ticks)
            && clock.Now.Ticks - ticks < memory.Ticks ? [.. guilds] : [];
}
