using Game.StaticData.Tables;

namespace Game.Battles.Map;

/// Where a walker may step to from a tile.
public sealed class ConnectionPerTileDirection : PerEnumData<TileDirection, bool>;
