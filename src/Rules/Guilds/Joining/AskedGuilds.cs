namespace Game.Guilds.Joining;

/// The guilds at whose doors the player has knocked since the game began, and whose answer is still to come.
public sealed class AskedGuilds
{
    readonly HashSet<string> ids = [];

    public event Action? Changed;

    public bool Contains(string? guildId) => guildId != null && ids.Contains(guildId);

    public void Add(string guildId)
    {
        ids.Add(guildId);
        Changed?.Invoke();
    }

    public void Clear()
    {
        ids.Clear();
        Changed?.Invoke();
    }
}
