namespace Game.Summons.Running;

public enum SummonRunOutcome
{
    Completed,

    /// The server was silent or refused, or nobody could come.
    Failed,

    Cancelled,

    /// The server has it on record, so the same comes next time.
    CancelledAfterReport,
}
