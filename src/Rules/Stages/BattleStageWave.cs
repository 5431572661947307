namespace Game.Stages;

/// A wave of enemies. An id that occurs twice means two enemies.
public sealed record BattleStageWave(IReadOnlyList<int> EnemyIds);
