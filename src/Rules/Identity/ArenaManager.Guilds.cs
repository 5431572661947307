using Game.Guilds;
using Infrastructure.Clocks;
using Infrastructure.Waiting;

namespace Game.Identity;

/// The part that updates the player's online profile when he joins or leaves a guild, and notifies listeners.
public sealed partial class ArenaManager
{
    public event Action<string?>? OnArenaPlayerGuildChanged;

    public void SetGuildForLocalPlayer(GuildItemData guildItemData) => ChangeLocalGuild(guildItemData);

    public void RemoveGuildForLocalPlayer() => ChangeLocalGuild(null);

    void ChangeLocalGuild(GuildItemData? data)
    {
        if (localArenaPlayer is not { } local) return;
        var old = local.GuildId;
        local.UpdateFromGuildDataWithoutNotify(data);
        if (data?.guildId != old) NotifyLocalGuildChanged(data?.guildId);
        onLocalPlayerUpdated?.Invoke();
    }

    /// Notifies listeners that the player has joined a guild, or has left his guild if guildId is null. Older messages in the new guild's chat count as read.
    void NotifyLocalGuildChanged(string? guildId)
    {
        players.LocalPlayer?.UpdateGuildMessageLastReadTime(clock.Now.toTimestamp());
        analytics.UpdatePlayerGuild(guildId);
        OnArenaPlayerGuildChanged?.Invoke(guildId);
    }

    ArenaExtendedPlayer WithGuildListener(ArenaExtendedPlayer record)
    {
        record.onPlayerGuildChanged += (_, present) =>
        {
            if (present != null) record.UpdateGuildData(guilds).Forget();
            if (record.player != null) NotifyLocalGuildChanged(present);
        };
        return record;
    }
}
