using Game.Battles.Map;
using Game.MiniEvents;
using Game.Players.Seasons;
using Infrastructure.Clocks;

namespace Game.News.Kinds;

sealed class MiniEventNewsSource(ISeasonManager seasons, PopupAnnouncementViewedManager viewedAnnouncements, ITimeProvider clock,
    IMiniEventsManager miniEvents) : INewsSource
{
    public NewsKind Kind => NewsKind.MiniEvent;

    /// Returns the news about a mini event that has started: at most one per call, and each only once. Mini events of the season are announced with the
    /// season instead.
    public IEnumerable<INewsAnnouncementDialogViewModel> TakeDue() => miniEvents.ActiveEventsViewModels
        .Where(one => one.ShouldShowAnnouncement && seasons.CurrentSeason?.Config.MiniEventDataObjects.Any(one.IsOfData) != true)
        .Where(one => viewedAnnouncements.TryMarkAsSeen($"mini_event_started_{one.Type}"))
        .Take(1)
        .Select(one => new MiniEventStartedNewsAnnouncementDialogViewModel(one, clock));
}

public sealed class MiniEventStartedNewsAnnouncementDialogViewModel(IMiniEventViewModel miniEvent, ITimeProvider clock) : INewsAnnouncementDialogViewModel
{
    readonly long start = clock.Now.toRoundedTimestamp();

    public BattleScenery TopScenery => BattleScenery.Overworld;
    public string IconImageSprite => miniEvent.BubbleIcon;
    public string TitleText => miniEvent.LocalizedTitle;
    public string DescriptionText => miniEvent.LocalizedDescription;
    public (long Start, long End) Schedule => (start, clock.Now.toRoundedTimestamp() + miniEvent.GetTimeRemainingSeconds() * 1000);
    public Action OnCtaButtonClicked => miniEvent.OnBubbleClicked;
}
