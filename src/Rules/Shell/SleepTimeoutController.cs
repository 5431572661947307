namespace Game.Shell;

/// Keeps the screen awake as long as anybody needs it.
public static class SleepTimeoutController
{
    static readonly Lock gate = new();
    static int preventSleepRefCount;

    /// True: the screen must stay awake. False: the system decides.
    public static event Action<bool>? Changed;

    public static void PreventSleep() => Count(1);

    /// Takes back one PreventSleep. Without any left it does nothing.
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
