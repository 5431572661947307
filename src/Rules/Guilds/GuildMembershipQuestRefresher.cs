using Game.Identity;
using Game.Missions;
using Infrastructure.Signals;

namespace Game.Guilds;

/// Updates the quests when the player has joined or left a guild.
sealed class GuildMembershipQuestRefresher(ILocalArenaPlayerProvider online, IPlayerSideQuestManager missions) : SignalListenerService
{
    public override void Initialize() => listening.To(() => online.OnArenaPlayerGuildChanged += Tell, () => online.OnArenaPlayerGuildChanged -= Tell);

    void Tell(string? guildId)
    {
        missions.RefreshLockedQuestsState();
        missions.NotifyQueryMissions();
    }
}
