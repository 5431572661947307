namespace Game.Saves;

/// Everybody takes back their own reason only; some nobody can.
public sealed class SavingBlocks
{
    const SavingBlock Final = SavingBlock.WrittenByNewerVersion | SavingBlock.Replaced | SavingBlock.Deleted;

    public SavingBlock Present { get; private set; } = SavingBlock.Starting;
    public bool IsSavingEnabled => Present == SavingBlock.None;

    public bool IsFinal => (Present & Final) != 0;

    /// By the clock of the machine. Null while the game saves, and before it has begun to.
    public long? SuspendedSince { get; private set; }

    public void Add(SavingBlock block)
    {
        if (IsSavingEnabled) SuspendedSince = Environment.TickCount64;
        Present |= block;
    }

    public void Lift(SavingBlock block)
    {
        Present &= ~block | Final;
        if (IsSavingEnabled) SuspendedSince = null;
    }
}
