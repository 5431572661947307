namespace Game.Saves;

/// Everybody takes back their own reason only; some nobody can.
public sealed class SavingBlocks
{
    const SavingBlock Final = SavingBlock.WrittenByNewerVersion | SavingBlock.Replaced | SavingBlock.Deleted;

    public SavingBlock Present { get; private set; } = SavingBlock.Starting;
    public bool IsSavingEnabled => Present == SavingBlock.None;

    public bool IsFinal => (Present & Final) != 0;

    public void Add(SavingBlock block) => Present |= block;
    public void Lift(SavingBlock block) => Present &= ~block | Final;
}
