/*
 * Gives a news dialog for each live event that passes IsDue, with one kind of dialog for
 * tournaments and another for the rest. The work happens while the caller enumerates, so an event
 * that isn't reached stays unmarked and can be returned by a later call.
 */
using Game.LiveEvents;
using Game.LiveEvents.GuildEvents;
using Game.Missions;
using Game.Notifications;
using Game.QuickGo;

namespace Game.News.Kinds;

sealed class LiveEventNewsSource(LiveEventTypeToIconCollection icons, DestinationNavigator navigator, ILiveEventsManager liveEvents,
    IGuildEventsManager guildEvents)
    : INewsSource
{
    public NewsKind Kind => NewsKind.LiveEvent;

    public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue()
    {
        foreach (var due in liveEvents.AllLiveEvents.Where(IsDue))
        {
            // Marked before the yield, so the event counts as shown even if the caller stops right
            // after receiving it.
            due.DidShowDialog = true;
            yield return due.IsTournament
                ? new TournamentNewsDialogViewModel(due.Data, icons, navigator)
                : new EventNewsDialogViewModel(due.Data, icons, navigator, isPlayerInGuild: guildEvents.CurrentGuildId != null);
        }
    }

    /// True if the event should be announced. Not if the player already has points in it.
    bool IsDue(LiveEvent one) => (one.IsTournament || one.IsGuildEvent || one.MissionType == MissionType.DragonSummonTournament)
        && one is { IsLive: true, ShouldAnnounce: true, DidShowDialog: false } && liveEvents.GetScores(one).Points <= 0;
}
