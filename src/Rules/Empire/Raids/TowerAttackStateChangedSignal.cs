namespace Game.Empire.Raids;

/// Raiders have come before a tower, or their raid is decided.
public readonly record struct TowerAttackStateChangedSignal(bool isAttackWindowActive);
