namespace Game.Analytics;

/// What happens in the game, for those who study it. Each feature's events are extension members in its own folder.
public interface IAnalyticsManager
{
    /// The parameters are sent in their order. One without a value is a mistake: it is reported, and removed.
    void ReportGenericEvent(string eventName, IDictionary<string, object?>? additionalParams = null);

    void SetUserId(string userId);

    /// Null clears it. Later events carry it too.
    void UpdateUserProperty(string name, object? value);

    /// Goes along with every later event.
    void SetSuperProperty(string name, object value);
    void SetProfileProperty(string name, object value);

    /// Measures the time until the event of this name is reported.
    void StartTimedEvent(string eventName);
}
