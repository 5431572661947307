using Game.Identity;
using Game.Missions;
using Infrastructure.Signals;

namespace Game.Guilds;

/// Quests hear of a new guild, whoever has opened its door.
sealed class GuildQuests(ILocalArenaPlayerProvider online, IPlayerSideQuestManager missions) : ListeningService
{
    public override void Initialize() => listening.To(() => online.OnArenaPlayerGuildChanged += Tell, () => online.OnArenaPlayerGuildChanged -= Tell);

    void Tell(string? guildId)
    {
        missions.RefreshLockedQuestsState();
        missions.NotifyQueryMissions();
    }
}
