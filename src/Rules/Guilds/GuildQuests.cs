using Game.Identity;
using Game.Missions;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Guilds;

/// Quests hear of a new guild, whoever has opened its door.
sealed class GuildQuests(ILocalArenaPlayerProvider online, IPlayerSideQuestManager missions) : IInitializable, IDisposable
{
    readonly Listening listening = new();

    public void Initialize() => listening.To(() => online.OnArenaPlayerGuildChanged += Tell, () => online.OnArenaPlayerGuildChanged -= Tell);
    public void Dispose() => listening.Dispose();

    void Tell(string? guildId) => missions.NotifyQueryMissions();
}
