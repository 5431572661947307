/*
 * Turns events, the user id and user properties into single JSON lines and hands them to the log
 * store. Until OnFirebaseAnalyticsReady is called, events wait as finished bytes, while for the
 * user and each property just the latest value is kept. That call writes the user, then the
 * properties, then the waiting events, and from then on lines go straight to the store. Each line
 * is built between Begin and End in one shared buffer, under the lock.
 */
using System.Buffers;
using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.Analytics;

/// Writes each analytics event and each change of user properties as a line of JSON into a log that stays on this computer. Waits until the backend has sent
/// its settings; what is pending at the end is written then.
public sealed partial class AnalyticsLogWriter(ITimeProvider clock, AnalyticsLogStore? logStore = null) : IDisposable
{
    const int MAX_PENDING_EVENTS = 200, LongestName = 40, LongestText = 100, LongestProperty = 36;
    /// <summary>
    /// Shared by all instances, and entries are never removed, so names should come from a limited
    /// set.
    /// </summary>
    static readonly ConcurrentDictionary<string, string> names = new();
    readonly Lock gate = new();
    readonly ArrayBufferWriter<byte> line = new();
    /// <summary>
    /// The null stream is a placeholder until Begin points the writer at the line buffer.
    /// Validation is off, so the code itself must pair starts and ends. Line breaks in texts are
    /// still escaped, which keeps each record on one line.
    /// </summary>
    readonly Utf8JsonWriter json = new(Stream.Null, new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true });
    readonly Dictionary<string, string?> properties = [];
    readonly List<byte[]> pendingEvents = [];
    string? user;
    int droppedPendingEvents;
    bool isReady;

    public void OnFirebaseAnalyticsReady()
    {
        lock (gate)
        {
            // Dispose calls this method too, so a second call must not write the user and
            // properties again.
            if (isReady) return;
            isReady = true;
            if (user != null) WriteUser();
            foreach (var name in properties.Keys) WriteProperty(name);
            // These lines carry the time at which they were logged, so they can be older than the
            // user and property lines above them.
            foreach (var pending in pendingEvents) logStore?.Add(pending);
            pendingEvents.Clear();
        }
        if (droppedPendingEvents > 0)
            VududuzLogger.LogWarning($"AnalyticsManager: {droppedPendingEvents} events logged before Firebase was ready were dropped (buffer full)");
        droppedPendingEvents = 0;
    }

    public void SetUserId(string userId)
    {
        lock (gate)
        {
            if (user == userId) return;
            user = userId;
            if (isReady) WriteUser();
        }
    }

    public void SetUserProperty(string name, object? value)
    {
        // Numbers are formatted independently of the computer's language, so 1.5 never becomes
        // "1,5". Null stays null and is written as a JSON null.
        var text = value is bool flag
            ? Text(flag) : Truncate(value is IFormattable number ? number.ToString(null, CultureInfo.InvariantCulture) : value?.ToString(), LongestProperty);
        lock (gate)
        {
            // Compares the shortened texts, so values that differ only after the 36th character
            // count as unchanged.
            if (properties.TryGetValue(name, out var known) && known == text) return;
            properties[name] = text;
            if (isReady) WriteProperty(name);
        }
    }

    public void LogEvent(string name, IDictionary<string, object?>? parameters)
    {
        if (logStore == null) return;
        lock (gate)
        {
            // When the buffer is full, the new event is dropped and the earliest 200 are kept.
            if (!isReady && pendingEvents.Count == MAX_PENDING_EVENTS)
            {
                droppedPendingEvents++;
                return;
            }
            Begin();
            json.WriteString("event", NameOf(name));
            if (parameters is { Count: > 0 })
            {
                json.WriteStartObject("with");
                foreach (var (key, value) in parameters) WriteParameter(NameOf(key), value);
                json.WriteEndObject();
            }
            End();
            // The store copies the bytes into its own stream, but a waiting event needs its own
            // array, since the next line overwrites the buffer.
            if (isReady) logStore.Add(line.WrittenSpan);
            else pendingEvents.Add(line.WrittenSpan.ToArray());
        }
    }

    public void Save() => logStore?.Save();

    public void Delete() => logStore?.Delete();

    public void Dispose()
    {
        // Writes out what is still waiting if the backend never became ready. Save comes last, so
        // that it includes those lines.
        OnFirebaseAnalyticsReady();
        logStore?.Save();
    }

    /// Converts the name of an analytics event or parameter to at most 40 letters, digits and underscores, beginning with a letter.
    internal static string NameOf(string name) => name == "" ? "unnamed" : names.GetOrAdd(name, static name =>
    {
        // "2x boost!" becomes "2x_boost_", then "2x_boost", and "e_2x_boost" because of the digit.
        // A name of signs alone ends as "e_". Shortening comes last, since the prefix adds two
        // characters.
        var plain = OtherSigns.Replace(name, "_").Trim('_');
        return Truncate(BadStart.IsMatch(plain) ? $"e_{plain}" : plain, LongestName)!;
    });

    void WriteParameter(string key, object? value)
    {
        // JSON has no NaN or infinity, so such values fall through to the default and are written
        // as text, like types without a case of their own.
        switch (value)
        {
            case int number: json.WriteNumber(key, number); break;
            case long number: json.WriteNumber(key, number); break;
            case float number when float.IsFinite(number): json.WriteNumber(key, number); break;
            case double number when double.IsFinite(number): json.WriteNumber(key, number); break;
            case decimal number: json.WriteNumber(key, (double)number); break;
            case bool flag: json.WriteString(key, Text(flag)); break;
            default: json.WriteString(key, Truncate(value?.ToString(), LongestText)); break;
        }
    }

    void WriteUser()
    {
        Begin();
        json.WriteString("user", user);
        End();
        logStore?.Add(line.WrittenSpan);
    }

    void WriteProperty(string name)
    {
        Begin();
        json.WriteString("property", name);
        json.WriteString("value", properties[name]);
        End();
        logStore?.Add(line.WrittenSpan);
    }

    /// <summary>
    /// Resetting both buffer and writer also discards a line that an exception left half-written.
    /// </summary>
    void Begin()
    {
        line.ResetWrittenCount();
        json.Reset(line);
        json.WriteStartObject();
        json.WriteString("time", clock.Now);
    }

    void End()
    {
        json.WriteEndObject();
        // The writer must hand over its bytes before the line break is added directly to the
        // buffer, or the two would get mixed up.
        json.Flush();
        line.Write("\n"u8);
    }

    static string Text(bool flag) => flag ? "true" : "false";
    static string? Truncate(string? text, int longest) => text?.Length > longest ? text[..longest] : text;

    [GeneratedRegex("[^A-Za-z0-9_]")]
    static partial Regex OtherSigns { get; }

    [GeneratedRegex("^([^A-Za-z]|$|firebase_|google_|ga_)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    static partial Regex BadStart { get; }
}
