using System.Text;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Analytics;

/// Passes reports to the analytics client, if it is enabled, to the analytics log, and to the crash reporter as breadcrumbs.
/// A report never throws, so it can be made anywhere.
public sealed class AnalyticsManager(RecentAnalyticsEventStore eventStore, AnalyticsLogWriter logWriter) : IAnalyticsManager
{
    /// User properties that have another name in the analytics client, or that only one of its two property sets contains.
    static readonly Dictionary<string, (string? Super, string? Profile)> mixpanelPropertyNames = new()
    {
        ["AppBuildNumber"] = ("App Build Number", null),
        ["Language"] = (null, "Language"),
        ["CurrEpisode"] = ("CurrEpisode", "PlayerEpisode"),
        ["CurrStage"] = ("CurrStage", "PlayerStage"),
        ["CurrDifficulty"] = ("CurrDifficulty", "PlayerDifficulty"),
        ["CurrArmySize"] = ("CurrArmySize", "PlayerArmySize"),
        ["CurrArenaTrophies"] = ("CurrArenaTrophies", "PlayerArenaTrophies"),
        ["CurrArenaTier"] = ("CurrArenaTier", "PlayerArenaTier"),
        ["CurrTowersArenaTrophies"] = ("CurrTowersArenaTrophies", "PlayerTowersArenaTrophies"),
        ["CurrPlayerLevel"] = ("CurrPlayerLevel", "PlayerLevel"),
        ["CurrPrestigeLevel"] = ("CurrPrestigeLevel", "PrestigeLevel"),
        ["CurrPrestige"] = ("CurrPrestige", "Prestige"),
        ["CurrGuild"] = ("CurrGuild", "PlayerGuild"),
        ["CurrPlayerBuilders"] = ("CurrPlayerBuilders", "PlayerBuilders"),
    };

    public void ReportGenericEvent(string eventName, IDictionary<string, object?>? additionalParams = null) => SafeInvoker.Run(() =>
    {
        RemoveMissing(eventName, additionalParams);
        eventStore.Track(eventName, additionalParams);
        logWriter.LogEvent(eventName, additionalParams);
        BugsnagWrapper.Breadcrumb(BreadcrumbOf(eventName, additionalParams));
    });

    /// Writes all pending analytics events. Called when the game is minimized or closed.
    public void Save()
    {
        eventStore.Save();
        Task.Run(logWriter.Save);
    }

    /// Deletes all analytics data, and records nothing more until the program ends.
    public void Delete()
    {
        eventStore.Delete();
        logWriter.Delete();
    }

    public void SetUserId(string userId)
    {
        eventStore.Identify(userId);
        logWriter.SetUserId(userId);
    }

    public void UpdateUserProperty(string name, object? value)
    {
        var (super, profile) = mixpanelPropertyNames.GetValueOrDefault(name, (name, null));
        if (super != null) eventStore.Register(super, value);
        if (profile != null && value != null) eventStore.SetProfile(profile, value);
        logWriter.SetUserProperty(name, value);
    }

    public void SetSuperProperty(string name, object value) => eventStore.Register(name, value);
    public void SetProfileProperty(string name, object value) => eventStore.SetProfile(name, value);
    public void StartTimedEvent(string eventName) => eventStore.StartTimedEvent(eventName);

    static void RemoveMissing(string eventName, IDictionary<string, object?>? parameters)
    {
        if (parameters?.Values.Contains(null) != true) return;
        foreach (var key in parameters.Keys.Where(key => parameters[key] == null).ToArray())
        {
            VududuzLogger.LogReportedError($"AnalyticsManager: Event {eventName} has a null value for key {key}");
            parameters.Remove(key);
        }
    }

    static string BreadcrumbOf(string eventName, IDictionary<string, object?>? parameters)
    {
        var text = new StringBuilder($"Reporting event '{eventName}' ");
        foreach (var (key, value) in parameters ?? new Dictionary<string, object?>()) text.Append(key).Append('=').Append(value).Append(';');
        if (parameters is { Count: > 0 }) text.Length--;
        return text.ToString();
    }
}
