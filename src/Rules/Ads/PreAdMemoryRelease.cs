namespace Game.Ads;

/// The result of freeing memory before an advertisement, which is only done on computers with little memory. `abandoned` is true if it took too long. The
/// advertisement isn't shown then.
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
