using System.Numerics;
using Engine;

namespace Game.Spare;

/// Lets things follow another one, each by its own share of the way.
public abstract class BaseParallaxController : Component, ILateUpdate
{
    public required IReadOnlyList<ParallaxObject> parallaxObjects { get; init; }

    protected abstract Vector2 Distance { get; }

    /// Stands where it was made, as long as the distance is none.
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
