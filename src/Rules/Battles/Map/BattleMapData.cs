namespace Game.Battles.Map;

public sealed class BattleMapData
{
    public IReadOnlyList<BattleMapTileData> TileList { get; init; } = [];
    public IReadOnlyList<BattleMapWaveData> Waves { get; init; } = [];

    /// Where the party walks in, and out after its victory.
    public GridPosition EntryPoint { get; init; }
    public bool ShouldAnimateEntry { get; init; }
    public GridPosition ExitPoint { get; init; }
    public bool ShouldAnimateExit { get; init; }
}
