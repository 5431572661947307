namespace Game.Empire.Raids;

/// Fired when a raid on one of the player's towers has begun or was decided.
public readonly record struct TowerAttackStateChangedSignal(bool isAttackWindowActive);
