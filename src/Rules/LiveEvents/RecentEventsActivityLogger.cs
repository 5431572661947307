using Game.Support;

namespace Game.LiveEvents;

public interface IRecentEventsActivityLogger
{
    void LogEventActivity(string msg);
    string GetLog();
}

/// Logs the points that were recently added to live events. The log goes with a player's message to customer support.
public sealed class RecentEventsActivityLogger() : SupportActivityLog(SupportLogTopic.LiveEvents, LOG_KEY, MAX_LOG_SIZE), IRecentEventsActivityLogger
{
    public const string LOG_KEY = "RecentEventsActivityLogger";
    const int MAX_LOG_SIZE = 200;

    public void LogEventActivity(string msg) => Log(msg);
}
