namespace Game.News;

/// The kinds of news, in the order in which they are shown.
public enum NewsKind { Season, ArenaStatus, Pass, LiveEvent, MiniEvent, Fusion, SummonBoost }

/// Provides the news of one kind, such as new seasons, for the news dialog in the kingdom. Must be registered in the kingdom's container.
public interface INewsSource
{
    NewsKind Kind { get; }

    /// The news to show now. Each item counts as shown as soon as it is enumerated.
    IEnumerable<INewsAnnouncementDialogViewModel> TakeDue();
}
