using Game.Battles.Deltas;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Execution;

/// The target of an ability, and the path to where it is used.
public sealed class BattleActionOption
{
    public ICharacter? target;
    public GridPosition targetPosition;

    /// The tiles over which the actor moves before he uses the ability from the last one. Null if he doesn't move.
    public IReadOnlyList<GridPosition>? path;

    /// True if the character's movement is a separate action, after which the game checks again whether the ability can be used.
    public bool isMovementSeparate;

    /// The changes by the action that triggered this ability, for conditions. Null if a player chose the ability.
    public BattleEngineDelta? cause;
}
