using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Spare;

/// Flames behind a character whose strength is boosted. Their colour shows the kind of boost.
public sealed class BoostFlames : Component
{
    public required IReadOnlyList<Graphic> backSprites { get; init; }

    public void SetFlamesColor(SKColor color)
    {
        foreach (var flame in backSprites) flame.Tint = color;
    }
}
