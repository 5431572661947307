using Engine;
using SkiaSharp;

namespace Game.Widgets.Colors;

/// What white means for the picture beside it.
public sealed class CustomSpriteColor : Component
{
    public required SKColor Color { get; init; }
}
