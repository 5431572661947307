/*
 * Stands in for the analytics manager in tests and keeps what it is told as text, in the order of
 * the calls, so that a test can compare plain strings. Super and profile properties go through
 * UpdateUserProperty, so Properties doesn't show which kind was set.
 */
using Game.Analytics;

namespace Tests.Analytics;

/// Records events as "GoldUsed Sink=mill Amount=5" and properties as "CurrGold=20".
sealed class HeardAnalytics(List<string>? events = null) : IAnalyticsManager
{
    /// <summary>
    /// A list that is handed in is used itself, not copied, so its owner sees new events at once.
    /// </summary>
    public List<string> Events { get; } = events ?? [];
    public List<string> Properties { get; } = [];

    public void ReportGenericEvent(string eventName, IDictionary<string, object?>? additionalParams = null) =>
        Events.Add(eventName + string.Concat(additionalParams?.Select(parameter => $" {parameter.Key}={parameter.Value}") ?? []));

    public void SetUserId(string userId) => Properties.Add($"user={userId}");
    public void UpdateUserProperty(string name, object? value) => Properties.Add($"{name}={value}");
    public void SetSuperProperty(string name, object value) => UpdateUserProperty(name, value);
    public void SetProfileProperty(string name, object value) => UpdateUserProperty(name, value);
    public void StartTimedEvent(string eventName) { }
}
