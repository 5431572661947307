namespace Game.Summons.Running;

public enum SummonRunOutcome
{
    Completed,

    /// The server couldn't be reached or has rejected the summon's results, or the summon had no possible result.
    Failed,

    Cancelled,

    /// The summon was cancelled after the server had recorded its results. The next summon therefore gives the same results.
    CancelledAfterReport,
}
