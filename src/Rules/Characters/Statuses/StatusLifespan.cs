namespace Game.Characters.Statuses;

/// What keeps one source of a status alive.
public enum StatusLifespan
{
    DurationBased = 0,
    WhileAdjacentToSource = 1,
    WhileSourceAlive = 2,
    WhileOnSourceTile = 3,
    Infinite = 4,
    WhileTargetHealthBelow50Pct = 5,
    DuringCurrentAction = 6,
}
