using Game.Battles.Map;
using Game.Campaign;

namespace Game.HexIsland;

/// Another difficulty of the island is looked at.
public readonly record struct VazovidiDifficultyChangedSignal(SagaDifficulty newDifficulty);

/// An island sinks. Whoever hears it still sees what was won there.
public readonly record struct VazovidiCycleEndedSignal;

/// There is one more star.
public readonly record struct VazovidiProgressionUpdatedSignal;

public readonly record struct VazovidiTileMarkedCompletedSignal(GridPosition TilePosition, SagaDifficulty Difficulty, VazovidiMapTileProgress TileProgress);
