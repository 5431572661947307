namespace Game.Stages;

/// Who comes together; the same number twice means two of them.
public sealed record BattleStageWave(IReadOnlyList<int> EnemyIds);
