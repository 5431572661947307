namespace Game.Summons.Running;

public enum SummonRunOutcome
{
    Completed,

    /// The server couldn't be reached, has rejected the results, or nothing could be drawn.
    Failed,

    Cancelled,

    /// The server has already recorded the results, so the next attempt gives the same ones.
    CancelledAfterReport,
}
