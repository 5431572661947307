using Game.Battles.Deltas;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Execution;

/// Where an ability is aimed, and the way there.
public sealed class BattleActionOption
{
    public ICharacter? target;
    public GridPosition targetPosition;

    /// The tiles that the actor walks over first. On the last one it uses the ability.
    public IReadOnlyList<GridPosition>? path;

    /// The walk is a move of its own: afterwards the ability is checked again.
    public bool isMovementSeparate;

    /// The record of the action that set the ability off, for conditions that ask about it. Null if somebody chose the ability.
    public BattleEngineDelta? cause;
}
