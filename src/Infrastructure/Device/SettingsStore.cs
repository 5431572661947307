using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;
using Infrastructure.Logging;
using Infrastructure.Storage;

namespace Infrastructure.Device;

/// Small values by key, stored per device and not in the save. Without a path they stay in memory; copyOf loads the initial values from another file.
public sealed class SettingsStore(string? path = null, string? copyOf = null)
{
    static readonly CultureInfo plain = CultureInfo.InvariantCulture;
    static readonly TimeSpan saveDelay = TimeSpan.FromSeconds(1);
    readonly ConcurrentDictionary<string, string> values = new(Read(copyOf ?? path));
    bool isDue, isGone;

    public bool Has(string key) => values.ContainsKey(key);

    public string GetString(string key, string fallback = "") => values.GetValueOrDefault(key, fallback);
    public int GetInt(string key, int fallback = 0) => int.TryParse(GetString(key), plain, out var number) ? number : fallback;

    public void SetString(string key, string value) => values[key] = value;
    public void SetInt(string key, int value) => values[key] = value.ToString(plain);

    public void Delete(string key) => values.TryRemove(key, out _);

    /// Deletes the settings file. Values set later in this run aren't written any more.
    public void DeleteForGood()
    {
        lock (values)
        {
            values.Clear();
            SaveNow();
            isGone = true;
        }
    }

    /// Writes the settings to their file within a second, once for all changes until then.
    public void Save()
    {
        if (path is not null && !Interlocked.Exchange(ref isDue, true)) Task.Delay(saveDelay).ContinueWith(_ => SaveNow());
    }

    /// Writes the settings to their file immediately, for values that must survive a crash.
    public void SaveNow()
    {
        if (path is null) return;
        isDue = false;
        try
        {
            lock (values)
                if (!isGone) CopyTo(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { VududuzLogger.LogReportedException(e, nameof(SettingsStore)); }
    }

    public void CopyTo(string file) => new Disk().Replace(file, JsonSerializer.SerializeToUtf8Bytes(values));

    static Dictionary<string, string> Read(string? path)
    {
        if (!File.Exists(path)) return [];
        try
        {
            // JsonDocument is used since the serializer's first use would delay the first frame
            using var json = JsonDocument.Parse(new Disk().Read(path));
            var values = new Dictionary<string, string>();
            foreach (var setting in json.RootElement.EnumerateObject()) values[setting.Name] = setting.Value.GetString()!;
            return values;
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            VududuzLogger.LogError($"The settings in {path} cannot be read and start anew: {e.Message}");
            return [];
        }
    }
}
