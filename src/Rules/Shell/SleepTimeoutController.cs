namespace Game.Shell;

/// Prevents the display from turning off while at least one caller needs it.
public static class SleepTimeoutController
{
    static readonly Lock gate = new();
    static int preventSleepRefCount;

    /// Raised with true when the display must stay on, and with false when the system can turn it off again.
    public static event Action<bool>? Changed;

    public static void PreventSleep() => Count(1);

    /// Reverts one call of PreventSleep. Additional calls do nothing.
    public static void RevertToSystemSetting() => Count(-1);

    public static async Task PreventSleepWhile(Func<Task> action)
    {
        ArgumentNullException.ThrowIfNull(action);
        PreventSleep();
        try { await action(); }
        finally { RevertToSystemSetting(); }
    }

    static void Count(int change)
    {
        lock (gate)
        {
            var before = preventSleepRefCount;
            preventSleepRefCount = Math.Max(0, before + change);
            if (before == 0 != (preventSleepRefCount == 0)) Changed?.Invoke(preventSleepRefCount > 0);
        }
    }
}
