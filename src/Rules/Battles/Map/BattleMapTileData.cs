namespace Game.Battles.Map;

/// A tile of a battle map. Attacks from higher tiles are stronger, and higher tiles block the line of sight.
public sealed class BattleMapTileData(GridPosition position, int elevation, BattleTileConfig tileConfig)
{
    public GridPosition Position { get; } = position;
    public int Elevation { get; } = elevation;
    public BattleTileConfig TileConfig { get; } = tileConfig;

    public bool CanConnectByGeneralDirection(BattleMapTileData other) =>
        TileUtils.GetDirectionToPossibleNeighbour(Position, other.Position) is { } direction && TileConfig.CanConnect(direction);
}
