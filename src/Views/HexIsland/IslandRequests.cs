using Game.Battles.Map;

namespace Game.HexIsland;

/// Requests that the map moves to this tile.
public readonly record struct VazovidiFocusOnTileSignal(GridPosition TilePosition);

/// Requests the message that the island's cycle has ended.
public readonly record struct VazovidiShowForceCloseDialogSignal;

public readonly record struct ShowVazovidiBossesScreenSignal;
public readonly record struct ShowIslandInfoSignal;
