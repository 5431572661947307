namespace Game.Altars;

/// The altar has shown what the new rank brings.
public readonly record struct RankUpAnimationCompletedSignal;
