using System.Numerics;
using Engine.Input;

namespace Game.Spare;

/// A parallax effect for objects behind a scrolling list.
public sealed class ParallaxScrollRect : BaseParallaxController
{
    public required Scroll scrollRect { get; init; }

    protected override Vector2 Distance => scrollRect.Object.Position;
}
