using Game.Campaign;
using Infrastructure.Signals;

namespace Game.HexIsland;

/// The difficulty that the player has selected on the Mystery Island.
public interface IVazovidiDifficultyHolder : IDifficultyHolder;

public sealed class VazovidiDifficultyHolder(IProjectContextSignalBus signals) : IVazovidiDifficultyHolder
{
    public SagaDifficulty Difficulty
    {
        get;
        set
        {
            field = value;
            signals.TryFire(new VazovidiDifficultyChangedSignal(value));
        }
    }
}
