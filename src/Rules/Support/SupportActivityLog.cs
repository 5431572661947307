using Infrastructure.Device;

namespace Game.Support;

/// A log of the player's recent actions in one feature, which is included in his e-mails to customer support. All entries of a frame are written together.
public abstract class SupportActivityLog(SupportLogTopic topic, string logKey, int maxLogSize) : ISupportLog
{
    readonly SynchronizationContext? synchronizationContext = SynchronizationContext.Current;
    readonly List<string> fresh = [];

    public SupportLogTopic Topic => topic;

    public virtual string GetLog()
    {
        Write();
        return LoggerUtils.GetLog(logKey);
    }

    protected void Log(string message)
    {
        fresh.Add(LoggerUtils.Stamp(message));
        if (synchronizationContext is null) Write();
        else if (fresh.Count == 1) synchronizationContext.Post(_ => Write(), null);
    }

    void Write()
    {
        if (fresh.Count > 0) LoggerUtils.LogEntries(logKey, fresh, maxLogSize);
        fresh.Clear();
    }
}
