using Game.Battles.Deltas;
using Game.Battles.Map;
using Game.Characters;

namespace Game.Battles.Execution;

/// Where an ability is aimed, and the way there.
public sealed class BattleActionOption
{
    public ICharacter? target;
    public GridPosition targetPosition;

    /// The tiles walked first, the last of them to stand on.
    public IReadOnlyList<GridPosition>? path;

    /// The walk is a move of its own: afterwards the ability is checked again.
    public bool isMovementSeparate;

    /// The action that set the ability off, for those who ask how it went; none if somebody chose the ability.
    public BattleEngineDelta? cause;
}
