namespace Game.News;

/// In this order they are told.
public enum NewsKind { Season, ArenaStatus, Pass, LiveEvent, MiniEvent, Fusion, SummonBoost }

/// Knows what of one kind has begun. Bound in the kingdom's container.
public interface INewsSource
{
    NewsKind Kind { get; }

    /// One after another: whatever is handed out counts as told.
    IEnumerable<INewsAnnouncementDialogViewModel> TakeDue();
}
