using Game.Campaign;
using Game.Stages;
using Infrastructure.Signals;

namespace Game.Dungeons;

/// Another difficulty is looked at.
public readonly record struct RovuvodeDifficultyChangedSignal;

/// What the lists of dungeons show is no longer true.
public readonly record struct RefreshRovuvodeUISignal;

/// The difficulty at which the player looks at the dungeons. Those who don't know it stay at the easiest.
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
