namespace Game.Saves;

/// Everybody takes back their own reason only; some nobody can.
public sealed class SaveBlockTracker
{
    const SaveBlockReason Final = SaveBlockReason.WrittenByNewerVersion | SaveBlockReason.Replaced | SaveBlockReason.Deleted;

    public SaveBlockReason Present { get; private set; } = SaveBlockReason.Starting;
    public bool IsSavingEnabled => Present == SaveBlockReason.None;

    public bool IsFinal => (Present & Final) != 0;

    /// Milliseconds that go on whatever the date is set to.
    public Func<long> Ticks { get; init; } = static () => Environment.TickCount64;

    /// In ticks. Null while the game saves, and before it has begun to.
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
