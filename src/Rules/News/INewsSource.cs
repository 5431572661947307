namespace Game.News;

/// In this order they are told. Of the large ones, up to the live events, at most one comes at a time.
public enum NewsKind { Season, ArenaStatus, Pass, LiveEvent, MiniEvent, Fusion, SummonBoost }

/// Knows what of one kind has begun. Bound in the kingdom's container.
public interface INewsSource
{
    NewsKind Kind { get; }

    /// Whatever is handed out counts as told.
    IEnumerable<INewsAnnouncementDialogViewModel> TakeDue();
}
