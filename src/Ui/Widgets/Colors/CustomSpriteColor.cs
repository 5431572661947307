using Engine;
using SkiaSharp;

namespace Game.Widgets.Colors;

/// The colour that the object's graphic has when its tint is white.
public sealed class CustomSpriteColor : Component
{
    public required SKColor Color { get; init; }
}
