namespace Game.Summons.Reveal;

/// Fired when a summon animation has started or ended.
public readonly record struct SummonAnimationStateChangedSignal(bool isPlaying);
