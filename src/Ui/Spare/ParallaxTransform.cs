using System.Numerics;
using Engine;

namespace Game.Spare;

/// A parallax effect for objects that follow a moving object, such as a camera.
public sealed class ParallaxTransform : BaseParallaxController
{
    public required ISceneElement targetTransform { get; init; }

    protected override Vector2 Distance => targetTransform.WorldPosition;
}
