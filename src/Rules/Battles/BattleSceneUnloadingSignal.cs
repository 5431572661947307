namespace Game.Battles;

/// Fired before the battle's scene is unloaded. Objects that belong to it must be removed.
public sealed record BattleSceneUnloadingSignal;
