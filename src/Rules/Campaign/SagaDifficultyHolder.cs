using Infrastructure.Signals;

namespace Game.Campaign;

public sealed class SagaDifficultyHolder(IProjectContextSignalBus signals) : ISagaDifficultyHolder
{
    /// Told of even when it stays the same.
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
