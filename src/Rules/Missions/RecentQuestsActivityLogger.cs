using Game.Support;
using Infrastructure.Device;

namespace Game.Missions;

public interface IRecentQuestsActivityLogger
{
    void LogActivity(string message);
    string GetLog();
}

/// What the quests have lately counted, for the support. The lines of one frame reach the disk together.
public sealed class RecentQuestsActivityLogger : IRecentQuestsActivityLogger, ISupportLog
{
    public const string LOG_KEY = "RecentQuestsActivityLogger";

    readonly SynchronizationContext? frames = SynchronizationContext.Current;
    readonly List<string> fresh = [];

    public SupportTopic Topic => SupportTopic.Quests;

    public void LogActivity(string message)
    {
        fresh.Add(LoggerUtils.Stamp(message));
        if (frames is null) Write();
        else if (fresh.Count == 1) frames.Post(_ => Write(), null);
    }

    public string GetLog()
    {
        Write();
        return LoggerUtils.GetLog(LOG_KEY);
    }

    void Write()
    {
        if (fresh.Count > 0) LoggerUtils.LogEntries(LOG_KEY, fresh);
        fresh.Clear();
    }
}
