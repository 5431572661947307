using Game.Identity;
using Game.Missions;
using Infrastructure.Signals;

namespace Game.Guilds;

/// Tells the quests when the player has got another guild, in whatever way.
sealed class GuildQuests(ILocalArenaPlayerProvider online, IPlayerSideQuestManager missions) : ListeningService
{
    public override void Initialize() => listening.To(() => online.OnArenaPlayerGuildChanged += Tell, () => online.OnArenaPlayerGuildChanged -= Tell);

    void Tell(string? guildId)
    {
        missions.RefreshLockedQuestsState();
        missions.NotifyQueryMissions();
    }
}
