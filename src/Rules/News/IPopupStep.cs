namespace Game.News;

/// The order in which popups are shown when the player returns to the kingdom.
public enum PopupPriority { OfflineSummary, Rating, DailyCalendar, News, Offer }

/// A popup that is shown when the player returns to the kingdom. Must be registered in the kingdom's container.
public interface IPopupStep
{
    PopupPriority Place { get; }

    /// Selects what this popup will show when the player returns to the kingdom. Called when the last screen has closed. When the kingdom itself opens,
    /// TryShow may be called without Prepare.
    void Prepare() { }

    /// Shows this popup, which is one of a series that greets the player in the kingdom. False if it has nothing to show.
    bool TryShow();

    /// Called at the end of the series of popups that greets the player in the kingdom, when none has anything left to show.
    void OnChainEnded() { }
}
