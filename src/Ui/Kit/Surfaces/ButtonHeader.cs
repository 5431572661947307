using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The dark upper part of a button, for an additional text.
sealed record ButtonHeader(ButtonFace Button, float Height) : WidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var height = Height / StageUnits;
        pen.Canvas.ClipRect(SKRect.Create(size.Width, height));
        var cap = pen.Frame(new(size, Button.Rounded(size.Height * Button.Roundness)), Button.Tone.Mix(RgbColor.Ink, .55));
        pen.Fill(new RoundedRect(cap.Rect with { Top = height - 6 }, 0), RgbColor.Ink);
    }
}
