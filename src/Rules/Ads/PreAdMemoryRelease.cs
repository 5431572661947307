namespace Game.Ads;

/// The result of freeing memory before an advertisement. Nothing is done if enough is free.
public readonly record struct PreAdMemoryRelease(bool lowMemoryDevice, bool completed, int elapsedMs, bool abandoned)
{
    public static PreAdMemoryRelease NotAttempted() => new(false, false, -1, false);

    /// Describes how memory was freed before an advertisement, for the log.
    public string Describe() => this switch
    {
        { lowMemoryDevice: false } => "mem=n/a",
        { abandoned: true } => $"mem=overran ({elapsedMs}ms)",
        { completed: true } => $"mem=released ({elapsedMs}ms)",
        _ => $"mem=skipped ({elapsedMs}ms)",
    };
}
