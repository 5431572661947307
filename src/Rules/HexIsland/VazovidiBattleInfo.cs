using Game.Battles.Map;

namespace Game.HexIsland;

/// The tile of the Mystery Island for which a battle is fought, and the end of the island's current cycle.
public readonly record struct VazovidiBattleInfo(GridPosition tilePos, long cycleEndTime);
