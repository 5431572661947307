using Infrastructure.Signals;

namespace Game.Campaign;

public sealed class SagaDifficultyHolder(IProjectContextSignalBus signals) : ISagaDifficultyHolder
{
    /// The selected difficulty. Setting it fires the signal even if the difficulty stays the same.
    public SagaDifficulty Difficulty
    {
        get;
        set
        {
            field = value;
            signals.TryFire(new SagaDifficultyChangedSignal(value));
        }
    }
}
