using Game.Battles.Map;

namespace Game.Characters.Statuses;

/// A cause of a character's status. The status stays as long as it has at least one source.
public sealed class StatusSource
{
    /// The remaining turns of the status. Only used if its lifespan is a number of turns.
    public int duration;

    public ICharacter? character { get; init; }
    public GridPosition? tilePosition { get; init; }
    public StatusLifespan statusLifespan { get; init; }

    public bool IsRemovable => statusLifespan == StatusLifespan.DurationBased;
    public bool IsLocationBased => statusLifespan is StatusLifespan.WhileAdjacentToSource or StatusLifespan.WhileOnSourceTile;
}
