using Game.Battles.Map;

namespace Game.HexIsland;

/// The tile of the island that is fought for, and when the island sinks.
public readonly record struct VazovidiBattleInfo(GridPosition tilePos, long cycleEndTime);
