namespace Game.Battles.Map;

/// One tile. Higher ones hide what lies behind them, and blows from above are stronger.
public sealed class BattleMapTileData(GridPosition position, int elevation, BattleTileConfig tileConfig)
{
    public GridPosition Position { get; } = position;
    public int Elevation { get; } = elevation;
    public BattleTileConfig TileConfig { get; } = tileConfig;

    public bool CanConnectByGeneralDirection(BattleMapTileData other) =>
        TileUtils.GetDirectionToPossibleNeighbour(Position, other.Position) is { } direction && TileConfig.CanConnect(direction);
}
