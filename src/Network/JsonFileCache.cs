using System.Text.Json;
using Infrastructure.Logging;
using Infrastructure.Storage;

namespace Network;

/// Caches data of a server as JSON files. The game also works without them.
sealed class JsonFileCache(IDisk disk)
{
    /// Writes the value. Null deletes the file.
    public void Write<T>(string path, T? value) where T : class
    {
        try
        {
            if (value == null)
            {
                disk.Delete(path);
                return;
            }
            disk.Replace(path, JsonSerializer.SerializeToUtf8Bytes(value));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { VududuzLogger.LogReportedException(e, nameof(JsonFileCache)); }
    }

    public T? Read<T>(string path) where T : class
    {
        try { return disk.Exists(path) ? JsonSerializer.Deserialize<T>(disk.Read(path)) : null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            VududuzLogger.LogReportedException(e, nameof(JsonFileCache));
            return null;
        }
    }
}
