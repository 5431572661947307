using System.Numerics;
using Engine;

namespace Game.Widgets.Parallax;

/// Lets things follow another one, such as a list or a camera, each by its own share of the way.
public sealed class ParallaxTransform : Component, ILateUpdate
{
    public required IPlaced targetTransform { get; init; }
    public required IReadOnlyList<ParallaxObject> parallaxObjects { get; init; }

    /// Stands where it was made, as long as the target stands at its origin.
    public sealed record ParallaxObject(SceneObject transform, Vector2 parallaxFactor)
    {
        internal Vector2 Home { get; } = transform.Position;
        public Vector2 lowerLimit { get; init; } = new(float.NegativeInfinity);
        public Vector2 upperLimit { get; init; } = new(float.PositiveInfinity);
    }

    public void LateUpdate()
    {
        foreach (var thing in parallaxObjects)
            thing.transform.Position = Vector2.Clamp(thing.Home + targetTransform.Object.Position * thing.parallaxFactor, thing.lowerLimit, thing.upperLimit);
    }
}
