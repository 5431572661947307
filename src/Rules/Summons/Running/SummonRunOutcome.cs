namespace Game.Summons.Running;

public enum SummonRunOutcome
{
    Completed,

    /// The server couldn't be reached, has rejected the results, or no result was possible.
    Failed,

    Cancelled,

    /// The server has already recorded the results, so the next attempt gives the same ones.
    CancelledAfterReport,
}
