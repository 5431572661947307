using Engine;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Spare;

/// Sets the colours of several graphics whenever the object is activated.
public sealed class ImageColorSetter : Component
{
    public required (Graphic Image, SKColor Color)[] imageAndColors { get; init; }

    public void ApplyColors()
    {
        foreach (var (image, color) in imageAndColors) image.Tint = color;
    }

    protected override void OnEnable() => ApplyColors();
}
