using Game.Campaign;
using Game.Stages;
using Infrastructure.Signals;

namespace Game.Dungeons;

/// The player looks at another difficulty.
public readonly record struct RovuvodeDifficultyChangedSignal;

/// The lists of dungeons have to be drawn anew.
public readonly record struct RefreshRovuvodeUISignal;

/// The difficulty at which the player looks at the dungeons. Dungeons without difficulties stay at Normal.
public interface IRovuvodeDifficultyHolder : IDifficultyHolder
{
    SagaDifficulty GetForCategory(RovuvodeCategory category) => category.SupportsDifficulty(Difficulty) ? Difficulty : SagaDifficulty.Normal;
    SagaDifficulty GetForType(RovuvodeType type) => GetForCategory(type.ToCategory());
    SagaDifficulty GetForStage(RovuvodeStageData stage) => GetForType(stage.RovuvodeType);
}

public sealed class RovuvodeDifficultyHolder(IProjectContextSignalBus signals) : IRovuvodeDifficultyHolder
{
    public SagaDifficulty Difficulty
    {
        get;
        set
        {
            field = value;
            signals.TryFire(new RovuvodeDifficultyChangedSignal());
        }
    }
}
