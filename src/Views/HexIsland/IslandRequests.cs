using Game.Battles.Map;

namespace Game.HexIsland;

/// The map is to show this tile in its middle.
public readonly record struct VazovidiFocusOnTileSignal(GridPosition TilePosition);

/// Somebody has seen that the island has sunk.
public readonly record struct VazovidiShowForceCloseDialogSignal;

public readonly record struct ShowVazovidiBossesScreenSignal;
public readonly record struct ShowVazovidiInfoSignal;
