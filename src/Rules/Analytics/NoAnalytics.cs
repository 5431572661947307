
/*
 * Implements the analytics interface with empty bodies, so callers can report without a check
 * while nothing is stored, sent or changed.
 */
namespace Game.Analytics;

/// Records nothing.
public sealed class NoAnalytics : IAnalyticsManager
{
    public void ReportGenericEvent(string eventName, IReadOnlyDictionary<string, object>? additionalParams = null) { }
    public void UpdateUserProperty(string name, object? value) { }
    public void SetSuperProperty(string name, object value) { }
    public void SetProfileProperty(string name, object value) { }
    public void StartTimedEvent(string eventName) { }
}
