using Game.Identity;
using Game.Missions;
using Infrastructure.Signals;

namespace Game.Guilds;

/// Tells the quests when the player has got another guild, in whatever way.
sealed class GuildQuestRefresher(ILocalArenaPlayerProvider online, IPlayerSideQuestManager missions) : SignalListenerService
{
    public override void Initialize() => listening.To(() => online.OnArenaPlayerGuildChanged += Tell, () => online.OnArenaPlayerGuildChanged -= Tell);

    void Tell(string? guildId)
    {
        missions.RefreshLockedQuestsState();
        missions.NotifyQueryMissions();
    }
}
