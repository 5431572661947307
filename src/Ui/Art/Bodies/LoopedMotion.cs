namespace Game.Art.Bodies;

/// A motion that goes round, and how long a round takes.
public sealed record LoopedMotion(Action<Pose, double> Motion, float Length);
