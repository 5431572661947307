namespace Game.Saves;

/// Everybody takes back their own reason only; some nobody can.
public sealed class SavingBlocks
{
    const SavingBlock Final = SavingBlock.WrittenByNewerVersion | SavingBlock.Replaced | SavingBlock.Deleted;

    public SavingBlock Present { get; private set; } = SavingBlock.Starting;
    public bool IsSavingEnabled => Present == SavingBlock.None;

    public bool IsFinal => (Present & Final) != 0;

    /// Milliseconds that go on whatever the date is set to.
    public Func<long> Ticks { get; init; } = static () => Environment.TickCount64;

    /// In ticks. Null while the game saves, and before it has begun to.
    public long? SuspendedSince { get; private set; }

    public void Add(SavingBlock block)
    {
        if (IsSavingEnabled) SuspendedSince = Ticks();
        Present |= block;
    }

    public void Lift(SavingBlock block)
    {
        Present &= ~block | Final;
        if (IsSavingEnabled) SuspendedSince = null;
    }
}
