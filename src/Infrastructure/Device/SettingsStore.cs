using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;
using Infrastructure.Logging;
using Infrastructure.Storage;

namespace Infrastructure.Device;

/// Small values under a key that belong to a device and not to a save. Without a path they stay in memory, and may begin as another file's copy.
public sealed class SettingsStore(string? path = null, string? copyOf = null)
{
    static readonly CultureInfo plain = CultureInfo.InvariantCulture;
    static readonly TimeSpan gathering = TimeSpan.FromSeconds(1);
    readonly ConcurrentDictionary<string, string> values = new(Read(copyOf ?? path));
    bool isDue, isGone;

    public bool Has(string key) => values.ContainsKey(key);

    public string GetString(string key, string fallback = "") => values.GetValueOrDefault(key, fallback);
    public int GetInt(string key, int fallback = 0) => int.TryParse(GetString(key), plain, out var number) ? number : fallback;

    public void SetString(string key, string value) => values[key] = value;
    public void SetInt(string key, int value) => values[key] = value.ToString(plain);

    public void Delete(string key) => values.TryRemove(key, out _);

    /// Whatever this run still sets is gone with it.
    public void DeleteForGood()
    {
        lock (values)
        {
            values.Clear();
            SaveNow();
            isGone = true;
        }
    }

    /// Writes once for all that is set within a second.
    public void Save()
    {
        if (path is not null && !Interlocked.Exchange(ref isDue, true)) Task.Delay(gathering).ContinueWith(_ => SaveNow());
    }

    /// For what a sudden end must not take.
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

    public void CopyTo(string file) => AtomicFileWriter.Write(file, JsonSerializer.SerializeToUtf8Bytes(values));

    static Dictionary<string, string> Read(string? path)
    {
        if (!File.Exists(path)) return [];
        try
        {
            using var json = JsonDocument.Parse(new Disk().Read(path));      // the serializer's first use would hold up the first picture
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
