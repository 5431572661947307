using Game.Battles.Map;

namespace Game.HexIsland;

/// Requests that the map of the Mystery Island moves to this tile.
public readonly record struct VazovidiFocusOnTileSignal(GridPosition TilePosition);

/// Requests the message that the time of the current hex island is over.
public readonly record struct VazovidiShowForceCloseDialogSignal;

public readonly record struct ShowVazovidiBossesScreenSignal;
public readonly record struct ShowIslandInfoSignal;
