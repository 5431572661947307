using System.Numerics;
using Engine.Input;

namespace Game.Spare;

/// The background of a list moves with it, but slower or faster.
public sealed class ParallaxScrollRect : BaseParallaxController
{
    public required Scroll scrollRect { get; init; }

    protected override Vector2 Distance => scrollRect.Object.Position;
}
