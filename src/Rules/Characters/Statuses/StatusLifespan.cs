namespace Game.Characters.Statuses;

/// The condition under which a status stays on a character. If several characters or effects have caused the same status, each has its own condition, and the
/// status stays as long as one of them is met.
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
