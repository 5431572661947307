using Game.Campaign;
using Game.Stages;
using Infrastructure.Signals;

namespace Game.Dungeons;

/// Fired when the player selects another difficulty for the dungeons.
public readonly record struct RovuvodeDifficultyChangedSignal;

/// Fired when the lists of dungeons must be updated.
public readonly record struct RefreshRovuvodeUISignal;

/// The selected difficulty of dungeons. Categories that don't support it use Normal.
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
