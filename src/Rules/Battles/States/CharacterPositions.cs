using System.Collections.Immutable;
using Game.Battles.Map;

namespace Game.Battles.States;

/// The tiles that a character covers. Whoever is placed anew gets a new one: the same object means that nobody moved.
public sealed class CharacterPositions(ImmutableArray<GridPosition> positions)
{
    public ImmutableArray<GridPosition> Positions { get; } = positions;
    public GridPosition Origin { get; } = positions[0];
}
