namespace Game.Summons.Reveal;

/// A reveal has begun, or is over.
public readonly record struct SummonAnimationStateChangedSignal(bool isPlaying);
