using Game.Identity;
using Game.Missions;
using Infrastructure.Signals;

namespace Game.Guilds;

/// Updates the quests when the player has joined or left a guild.
sealed class GuildMembershipQuestRefresher(ILocalArenaPlayerProvider arenaPlayers, IPlayerSideQuestManager missions) : SignalListenerBase
{
    public override void Initialize() => listening.To(() => arenaPlayers.OnArenaPlayerGuildChanged += OnGuildChanged,
        () => arenaPlayers.OnArenaPlayerGuildChanged -= OnGuildChanged);

    void OnGuildChanged(string? guildId)
    {
        missions.RefreshLockedQuestsState();
        missions.NotifyQueryMissions();
    }
}
