namespace Game.Battles.Map;

/// The part of a map on which one wave is fought, and who starts where.
public sealed class BattleMapWaveData
{
    public int width { get; init; }
    public int height { get; init; }

    /// The lower left corner.
    public GridPosition origin { get; init; }

    public IReadOnlyList<GridPosition> friendsStartingPositions { get; init; } = [];
    public IReadOnlyList<GridPosition> enemiesStartingPositions { get; init; } = [];
    public IReadOnlyList<GridPosition> friendlyExtrasStartingPositions { get; init; } = [];
    public IReadOnlyList<GridPosition> enemyExtrasStartingPositions { get; init; } = [];
    public IReadOnlyList<GridPosition> bigEnemiesStartingPositions { get; init; } = [];

    /// A dragon covers this tile and the one north of it; both may lie outside the rectangle.
    public GridPosition? friendDragonPosition { get; init; }
    public GridPosition? enemyDragonPosition { get; init; }
}
