namespace Game.Battles.Map;

/// The part of a map for one wave, with the start positions.
public sealed class BattleMapWaveData
{
    public int width { get; init; }
    public int height { get; init; }

    /// The lower left corner of the map's part for this wave of the battle.
    public GridPosition origin { get; init; }

    public IReadOnlyList<GridPosition> friendsStartingPositions { get; init; } = [];
    public IReadOnlyList<GridPosition> enemiesStartingPositions { get; init; } = [];
    public IReadOnlyList<GridPosition> friendlyExtrasStartingPositions { get; init; } = [];
    public IReadOnlyList<GridPosition> enemyExtrasStartingPositions { get; init; } = [];
    public IReadOnlyList<GridPosition> bigEnemiesStartingPositions { get; init; } = [];

    /// The position of the player's dragon. It covers this tile and the one north of it, which may lie outside of the battle's board. Null if the map has no
    /// place for a dragon.
    public GridPosition? friendDragonPosition { get; init; }
    public GridPosition? enemyDragonPosition { get; init; }
}
