namespace Game.Analytics;

/// Reports events for analytics. Each feature defines its events as extension methods in its own folder.
public interface IAnalyticsManager
{
    /// Reports an event to analytics. Parameters keep their order. One without a value is logged as an error and removed.
    void ReportGenericEvent(string eventName, IDictionary<string, object?>? additionalParams = null);

    void SetUserId(string userId);

    /// Sets a property of the user that is added to later analytics events. Null removes it.
    void UpdateUserProperty(string name, object? value);

    /// Adds a property to all analytics events that are reported later.
    void SetSuperProperty(string name, object value);
    void SetProfileProperty(string name, object value);

    /// Starts measuring the duration of the analytics event of this name, until it is reported.
    void StartTimedEvent(string eventName);
}
