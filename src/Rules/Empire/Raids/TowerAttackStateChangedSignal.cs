namespace Game.Empire.Raids;

/// Fired when a raid has begun or was decided.
public readonly record struct TowerAttackStateChangedSignal(bool isAttackWindowActive);
