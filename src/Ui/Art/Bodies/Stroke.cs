namespace Game.Art.Bodies;

/// An animation that ends. Impact is the time at which it has its effect. Times are in seconds.
public sealed record Stroke(Action<Pose, double> Motion, float Length, float Impact);
