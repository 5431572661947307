using Game.StaticData.Tables;

namespace Game.Battles.Map;

/// The directions in which a walker can leave a tile.
public sealed class ConnectionPerTileDirection : PerEnumData<TileDirection, bool>;
