using Game.Missions;

namespace Game.MiniEvents;

/// The mini events that run now.
public interface IMiniEventsManager
{
    IReadOnlyList<IMiniEventViewModel> ActiveEventsViewModels { get; }
}

public interface IMiniEventViewModel
{
    SideQuestType Type { get; }

    /// By which a season names it.
    string ConfigName { get; }
    bool ShouldShowAnnouncement { get; }
    string BubbleIcon { get; }
    string LocalizedTitle { get; }
    string LocalizedDescription { get; }
    long RemainingSeconds { get; }

    /// Opens it.
    void OnBubbleClicked();
}
