namespace Game.News;

/// In this order they come.
public enum PopupPriority { OfflineSummary, Rating, DailyCalendar, News, Offer }

/// Something that waits for the player to be at home. Bound in the kingdom's container.
public interface IPopupStep
{
    PopupPriority Place { get; }

    /// Called when the last screen has closed, to choose what to show. When the home itself opens, TryShow may come without it.
    void Prepare() { }

    /// False when there is nothing to show, or nothing more.
    bool TryShow();

    /// Called when no step has anything more to show.
    void OnChainEnded() { }
}
