namespace Game.Summons.Running;

public enum SummonRunOutcome
{
    Completed,

    /// The server couldn't be reached, has rejected the results, or no result was possible.
    Failed,

    Cancelled,

    /// The summon was cancelled after the server had recorded its results. The next summon therefore gives the same results.
    CancelledAfterReport,
}
