/*
 * Keeps analytics records in a local scratch file as numbered JSON texts. The constructor restores
 * the shared properties, running timers and next number; Track and SetProfile then build records,
 * which Queue stamps with time and user and writes under the next number. Register and
 * StartTimedEvent change only memory until Save copies that state to the file. The lock guards
 * this in-memory state and the numbering.
 */
using System.Text.Json.Nodes;
using Infrastructure.Clocks;
using Infrastructure.Device;
using Infrastructure.Logging;

namespace Game.Analytics;

/// Stores the latest events in a file, each with all user properties of that moment. They are never sent. Off by default; a remote setting turns it on from
/// the next start.
public sealed class RecentAnalyticsEventStore
{
    const string MIXPANEL_ENABLED_PREFS_KEY = "Analytics.MixpanelClientEnabled";
    const string Queued = "Event", QueuedProfile = "People", Next = "NextRecord", Super = "SuperProperties", Timed = "TimedEvents", User = "UserId";
    /// <summary>
    /// Counts events and profile changes together, since both draw their numbers from the same
    /// sequence.
    /// </summary>
    const int MaxQueued = 500;
    static readonly TimeSpan MIXPANEL_OLD_ENTRIES_TTL = TimeSpan.FromDays(7);
    readonly Lock gate = new();
    readonly IMixPanelScratchFile file;
    readonly ITimeProvider clock;
    readonly JsonObject superProperties = [], timedEvents = [];
    int next;

    public RecentAnalyticsEventStore(IMixPanelScratchFile file, ITimeProvider clock)
    {
        (this.file, this.clock) = (file, clock);
        // Only a stored 1 counts as on. Otherwise both flags stay false, and tracking and Save
        // return without touching the file.
        if (DeviceSettings.Store.GetInt(MIXPANEL_ENABLED_PREFS_KEY) != 1) return;
        try
        {
            // Must come before the reads below, which take their values from the loaded file. If
            // anything here throws, the flags stay false and the store remains inactive.
            file.Load(MIXPANEL_OLD_ENTRIES_TTL, [QueuedProfile, Queued]);
            (superProperties, timedEvents, next) = (Read(Super), Read(Timed), file.GetInt(Next));
            IsStarted = IsEnabled = true;
        }
        catch (Exception e) { VududuzLogger.LogReportedError($"AnalyticsManager: starting the Mixpanel fallback failed: {e}"); }
    }

    public bool IsStarted { get; private set; }
    public bool IsEnabled { get; private set; }

    /// <summary>
    /// Switching off works at once for new records, but IsStarted stays true, so Save still writes
    /// what was collected before. Switching on only changes the stored setting, which the
    /// constructor reads.
    /// </summary>
    public void SetMixpanelEnabledFromRemoteConfig(bool enabled)
    {
        var stored = DeviceSettings.Store.GetInt(MIXPANEL_ENABLED_PREFS_KEY) == 1;
        if (stored != enabled)
        {
            DeviceSettings.Store.SetInt(MIXPANEL_ENABLED_PREFS_KEY, enabled ? 1 : 0);
            DeviceSettings.Store.Save();
        }
        if (!enabled) IsEnabled = false;
    }

    public void Track(string eventName, IDictionary<string, object?>? parameters)
    {
        if (!IsEnabled) return;
        lock (gate)
        {
            var isExperiment = eventName == "ExperimentStarted";
            var name = isExperiment ? "$experiment_started" : eventName;
            // A deep copy, so that the event's own parameters don't leak into the shared
            // properties. Parameters added later replace shared ones of the same name.
            var properties = (JsonObject)superProperties.DeepClone();
            // Removing the timer means that one start serves one event. A start at 10000 and an
            // event at 12500 give 2.5.
            if (timedEvents.Remove(name, out var start)) properties["$duration"] = (clock.Now.toTimestamp() - (long)start!) / 1000.0;
            // Flags become the text "True" or "False" here, whereas Register and SetProfile keep
            // them as JSON booleans.
            foreach (var (key, value) in parameters ?? new Dictionary<string, object?>())
                properties[isExperiment ? NameInExperiment(key) : key] = value is bool flag ? $"{flag}" : ValueOf(value);
            Queue(Queued, new() { ["event"] = name, ["properties"] = properties });
        }
    }

    /// Sets a property that is added to all later analytics events. Null removes it.
    public void Register(string name, object? value)
    {
        if (!IsEnabled) return;
        lock (gate)
        {
            if (value == null) superProperties.Remove(name);
            else superProperties[name] = ValueOf(value);
        }
    }

    public void SetProfile(string name, object value)
    {
        if (!IsEnabled) return;
        lock (gate) Queue(QueuedProfile, new() { ["$set"] = new JsonObject { [name] = ValueOf(value) } });
    }

    public void Identify(string userId)
    {
        if (IsEnabled) file.SetString(User, userId);
    }

    public void StartTimedEvent(string eventName)
    {
        if (!IsEnabled) return;
        // Starting the same event again replaces the earlier start time.
        lock (gate) timedEvents[eventName] = clock.Now.toTimestamp();
    }

    public void Save()
    {
        if (!IsStarted) return;
        lock (gate)
        {
            file.SetString(Super, superProperties.ToJsonString());
            file.SetString(Timed, timedEvents.ToJsonString());
            // The next number must be saved with the records, or the next start would reuse
            // numbers and overwrite stored events.
            file.SetInt(Next, next);
        }
        file.Save();
    }

    /// Deletes all stored analytics events. Called when the account is deleted.
    public void Delete()
    {
        // Cleared before the file is deleted, so that a later Save returns early and doesn't write
        // the old state back.
        IsStarted = IsEnabled = false;
        file.Delete();
    }

    /// Adds an analytics event, or a change of the user's profile in analytics. Both share one sequence of numbers, so that their order is kept.
    void Queue(string kind, JsonObject record)
    {
        record["time"] = clock.Now.toTimestamp();
        record["user"] = file.GetString(User);
        file.SetString($"{kind}{next}", record.ToJsonString());
        next++;
        // Drops the record that falls out of the window. After number 500 is written, next is 501
        // and number 0 goes, leaving 1 to 500. The kind of the old record isn't known, so both
        // keys are deleted.
        file.DeleteKey($"{Queued}{next - MaxQueued - 1}");
        file.DeleteKey($"{QueuedProfile}{next - MaxQueued - 1}");
    }

    JsonObject Read(string key) => file.GetString(key) is { Length: > 0 } text ? JsonNode.Parse(text)!.AsObject() : [];

    static string NameInExperiment(string key) => key switch { "ExperimentName" => "Experiment name", "VariantName" => "Variant name", _ => key };

    /// <summary>
    /// JSON has no NaN or infinity, so such numbers fall through to their text, as do other types.
    /// Null becomes an empty text.
    /// </summary>
    static JsonNode ValueOf(object? value) => value switch
    {
        bool flag => flag,
        int number => number,
        long number => number,
        float number when float.IsFinite(number) => number,
        double number when double.IsFinite(number) => number,
        decimal number => number,
        _ => value?.ToString() ?? "",
    };
}
