using System.Numerics;
using Engine;

namespace Game.Spare;

/// Things follow one that moves through the scene, such as a camera.
public sealed class ParallaxTransform : BaseParallaxController
{
    public required ISceneElement targetTransform { get; init; }

    protected override Vector2 Distance => targetTransform.WorldPosition;
}
