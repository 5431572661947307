/*
 * Announces at most one live event per call: the first that is a tournament, a guild event or a
 * dragon summon tournament and hasn't been shown yet. Without a live events manager there is no
 * news.
 */
using Game.LiveEvents;
using Game.Missions;
using Game.Notifications;
using Game.QuickGo;

namespace Game.News.Kinds;

sealed class LiveEventNews(LiveEventTypeToIconCollection icons, Destinations places, ILiveEventsManager? liveEvents = null) : INewsSource
{
    public NewsKind Kind => NewsKind.LiveEvent;

    public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue()
    {
        if (liveEvents?.AllLiveEvents.FirstOrDefault(one => IsTold(one) && !one.didShowDialog && liveEvents.ShouldAnnounce(one)) is not { } due) yield break;
        // Set before the yield, because code after it wouldn't run if the caller stopped at the
        // first item.
        due.didShowDialog = true;
        yield return due.type == SideQuestType.Tournament
            ? new TournamentNewsDialogViewModel(due, icons, places)
            : new EventNewsDialogViewModel(due, icons, places, liveEvents.IsPlayerInGuild);
    }

    static bool IsTold(LiveEventData one) => one.type == SideQuestType.Tournament || one.guild is not null || one.missionType == MissionType.DragonSummonTournament;
}
