using System.Globalization;

namespace Infrastructure.Device;

/// Short logs of the player's last actions, newest last, which are included in e-mails to customer support.
public static class LoggerUtils
{
    public static string GetLog(string logKey) => DeviceSettings.Store.GetString(logKey);

    public static void LogEntry(string logKey, string message, int maxLogSize = 50) => LogEntries(logKey, [Stamp(message)], maxLogSize);

    /// Adds lines to the log with this key. They must already begin with a time.
    public static void LogEntries(string logKey, IReadOnlyCollection<string> entries, int maxLogSize = 50)
    {
        var log = GetLog(logKey);
        var lines = log == "" ? [] : log.Split('\n');
        DeviceSettings.Store.SetString(logKey, string.Join('\n', lines.Concat(entries).TakeLast(maxLogSize)));
        DeviceSettings.Store.Save();
    }

    public static string Stamp(string message) => $"{DateTime.Now.ToString("dd-MM-yyyy HH:mm:ss", CultureInfo.InvariantCulture)}: {message}";
}
