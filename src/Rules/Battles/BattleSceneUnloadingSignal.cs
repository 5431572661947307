namespace Game.Battles;

/// What belongs to the battle has to go now.
public sealed record BattleSceneUnloadingSignal;
