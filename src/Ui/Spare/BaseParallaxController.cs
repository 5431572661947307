using System.Numerics;
using Engine;

namespace Game.Spare;

/// Base class for parallax effects: when a list is scrolled or another object moves, the parallax objects move along, each by its own share of the distance.
public abstract class BaseParallaxController : Component, ILateUpdate
{
    public required IReadOnlyList<ParallaxObject> parallaxObjects { get; init; }

    protected abstract Vector2 Distance { get; }

    /// An object with a parallax effect. While the movement that it follows is 0, it is at its original position.
    public sealed record ParallaxObject(SceneObject transform, Vector2 parallaxFactor)
    {
        internal Vector2 Home { get; } = transform.Position;
        public Vector2 lowerLimit { get; init; } = new(float.NegativeInfinity);
        public Vector2 upperLimit { get; init; } = new(float.PositiveInfinity);
    }

    public void LateUpdate()
    {
        foreach (var thing in parallaxObjects)
            thing.transform.Position = Vector2.Clamp(thing.Home + Distance * thing.parallaxFactor, thing.lowerLimit, thing.upperLimit);
    }
}
