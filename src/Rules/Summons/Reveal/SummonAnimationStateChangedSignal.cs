namespace Game.Summons.Reveal;

/// Fired when the animation that shows the results of a summon has started or ended. Notifications wait until it has ended.
public readonly record struct SummonAnimationStateChangedSignal(bool isPlaying);
