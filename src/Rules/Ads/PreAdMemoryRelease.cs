namespace Game.Ads;

/// What was done about memory before a show: nothing where there is enough of it.
public readonly record struct PreAdMemoryRelease(bool lowMemoryDevice, bool completed, int elapsedMs, bool abandoned)
{
    public static PreAdMemoryRelease NotAttempted() => new(false, false, -1, false);

    /// For a line of the log.
    public string Describe() => this switch
    {
        { lowMemoryDevice: false } => "mem=n/a",
        { abandoned: true } => $"mem=overran ({elapsedMs}ms)",
        { completed: true } => $"mem=released ({elapsedMs}ms)",
        _ => $"mem=skipped ({elapsedMs}ms)",
    };
}
