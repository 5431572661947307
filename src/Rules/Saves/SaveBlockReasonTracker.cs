namespace Game.Saves;

/// The current reasons why saving is blocked. Permanent reasons can't be removed.
public sealed class SaveBlockReasonTracker
{
    const SaveBlockReason Final = SaveBlockReason.WrittenByNewerVersion | SaveBlockReason.Replaced | SaveBlockReason.Deleted;

    public SaveBlockReason Present { get; private set; } = SaveBlockReason.Starting;
    public bool IsSavingEnabled => Present == SaveBlockReason.None;

    public bool IsFinal => (Present & Final) != 0;

    /// Milliseconds that don't depend on the system clock.
    public Func<long> Ticks { get; init; } = static () => Environment.TickCount64;

    /// The time since which saving is blocked, in ticks. Null while saving is possible, and before the first save.
    public long? SuspendedSince { get; private set; }

    public void Add(SaveBlockReason block)
    {
        if (IsSavingEnabled) SuspendedSince = Ticks();
        Present |= block;
    }

    public void Lift(SaveBlockReason block)
    {
        Present &= ~block | Final;
        if (IsSavingEnabled) SuspendedSince = null;
    }
}
