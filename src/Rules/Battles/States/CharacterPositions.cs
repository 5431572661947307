using System.Collections.Immutable;
using Game.Battles.Map;

namespace Game.Battles.States;

/// The tiles that a character covers. Immutable and replaced with each move, so the same object means that the character hasn't moved.
public sealed class CharacterPositions(ImmutableArray<GridPosition> positions)
{
    public ImmutableArray<GridPosition> Positions { get; } = positions;
    public GridPosition Origin { get; } = positions[0];
}
