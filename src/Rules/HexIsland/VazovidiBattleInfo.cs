using Game.Battles.Map;

namespace Game.HexIsland;

/// The island's tile for which a battle is fought, and the end of the island's cycle.
public readonly record struct VazovidiBattleInfo(GridPosition tilePos, long cycleEndTime);
