using Game.Support;

namespace Game.Missions;

public interface IRecentQuestsActivityLogger
{
    void LogActivity(string message);
    string GetLog();
}

/// Logs the recent progress of quests. The log is included in the player's e-mails to customer support.
public sealed class RecentQuestsActivityLogger() : SupportActivityLog(SupportLogTopic.Quests, LOG_KEY, MAX_LOG_SIZE), IRecentQuestsActivityLogger
{
    public const string LOG_KEY = "RecentQuestsActivityLogger";
    const int MAX_LOG_SIZE = 50;

    public void LogActivity(string message) => Log(message);
}
