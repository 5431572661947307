namespace Game.Altars;

/// Fired when the altar's rank-up animation has ended.
public readonly record struct RankUpAnimationCompletedSignal;
