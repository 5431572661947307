using System.Globalization;

namespace Infrastructure.Device;

/// Short logs for support screens: what the player last did, the newest line last.
public static class LoggerUtils
{
    public static string GetLog(string logKey) => DeviceSettings.Store.GetString(logKey);

    public static void LogEntry(string logKey, string message, int maxLogSize = 50)
    {
        var log = GetLog(logKey);
        var lines = log == "" ? [] : log.Split('\n');
        var time = DateTime.Now.ToString("dd-MM-yyyy HH:mm:ss", CultureInfo.InvariantCulture);
        DeviceSettings.Store.SetString(logKey, string.Join('\n', [.. lines.TakeLast(maxLogSize - 1), $"{time}: {message}"]));
        DeviceSettings.Store.Save();
    }
}
