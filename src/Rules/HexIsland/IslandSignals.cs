using Game.Battles.Map;
using Game.Campaign;

namespace Game.HexIsland;

/// Fired when the player selects another difficulty on the Mystery Island.
public readonly record struct VazovidiDifficultyChangedSignal(SagaDifficulty newDifficulty);

/// Fired when a cycle of the Mystery Island ends, before the player's progress there is deleted.
public readonly record struct VazovidiCycleEndedSignal;

/// Fired when the player has won another star on the Mystery Island.
public readonly record struct VazovidiProgressionUpdatedSignal;

public readonly record struct VazovidiTileMarkedCompletedSignal(GridPosition TilePosition, SagaDifficulty Difficulty, VazovidiMapTileProgress TileProgress);
