using Game.Battles.Map;

namespace Game.Characters.Statuses;

/// One reason why a character has a status. The status stays as long as there is one.
public sealed class StatusSource
{
    /// In turns, for lifespans that end by time.
    public int duration;

    public ICharacter? character { get; init; }
    public GridPosition? tilePosition { get; init; }
    public StatusLifespan statusLifespan { get; init; }

    public bool IsRemovable => statusLifespan == StatusLifespan.DurationBased;
    public bool IsLocationBased => statusLifespan is StatusLifespan.WhileAdjacentToSource or StatusLifespan.WhileOnSourceTile;
}
