namespace Game.Art.Bodies;

/// A motion that ends, and the moment in which it does what it is for; in seconds.
public sealed record Stroke(Action<Pose, double> Motion, float Length, float Impact);
