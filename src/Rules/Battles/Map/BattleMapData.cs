namespace Game.Battles.Map;

public sealed class BattleMapData
{
    EnemyWaveNavigationGrid[]? areas;
    Dictionary<GridPosition, BattleMapTileData>? tiles;

    public IReadOnlyList<BattleMapTileData> TileList { get; init; } = [];
    public IReadOnlyList<BattleMapWaveData> Waves { get; init; } = [];

    /// The position at which the party enters the battle map. After a victory, it leaves the map at ExitPoint.
    public GridPosition EntryPoint { get; init; }
    public bool ShouldAnimateEntry { get; init; }
    public GridPosition ExitPoint { get; init; }
    public bool ShouldAnimateExit { get; init; }

    /// The part of the battle board on which each wave is fought, with its tiles. Computed on first use.
    public IReadOnlyList<EnemyWaveNavigationGrid> Areas => areas ??= [.. Waves.Select(wave => new EnemyWaveNavigationGrid(this, wave))];

    public BattleMapTileData? this[GridPosition position] => (tiles ??= TileList.ToDictionary(tile => tile.Position)).GetValueOrDefault(position);
}
