using System.Globalization;
using System.Text;
using Infrastructure.Clocks;

namespace Infrastructure.Diagnostics;

/// Logs the steps of the game's start, for the player's e-mails to customer support. Cleared when the home screen is open.
public static class CustomGameLogManager
{
    static readonly Lock gate = new();
    static StringBuilder? startupLog = new();

    public static bool HasStartupLog => startupLog is not null;

    public static void AddToStartupLog(string text)
    {
        if (!HasStartupLog) return;
        lock (gate) startupLog?.AppendLine(CultureInfo.InvariantCulture, $"{GameClock.Current.Now:yyyy-MM-dd HH:mm:ss}: {text}");
        BugsnagWrapper.Breadcrumb(text);
    }

    public static void AppendStartupLog(StringBuilder body)
    {
        lock (gate) body.Append(startupLog);
    }

    public static void PurgeStartupLog()
    {
        lock (gate) startupLog = null;
    }
}
