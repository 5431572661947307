using Infrastructure.Signals;

namespace Game.Campaign;

public sealed class SagaDifficultyHolder(IProjectContextSignalBus signals) : ISagaDifficultyHolder
{
    /// The difficulty that is selected in the campaign. Setting it fires the SagaDifficultyChangedSignal even if the difficulty stays the same.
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
