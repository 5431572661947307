namespace Game.Art.Bodies;

/// An animation that is repeated, with its duration in seconds.
public sealed record LoopedMotion(Action<Pose, double> Motion, float Length);
