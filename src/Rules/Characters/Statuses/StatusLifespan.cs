namespace Game.Characters.Statuses;

/// The condition for one source of a status to stay active.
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
