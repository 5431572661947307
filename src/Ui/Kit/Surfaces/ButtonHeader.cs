/*
 * Draws the whole rounded outline of the button in a darker tone, but clips it to the header, so
 * that the upper corners match the button's.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The dark upper part of a button, for an additional text.
sealed record ButtonHeader(ButtonFace Button, float Height) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var height = Height / StageUnits;
        painter.Canvas.ClipRect(SKRect.Create(size.Width, height));
        var cap = painter.Frame(new(size, Button.Rounded(size.Height * Button.Roundness)), Button.Tone.Mix(RgbColor.Ink, .55));
        // The clip leaves 6 units of this visible, as a dividing line.
        painter.Fill(new RoundedRect(cap.Rect with { Top = height - 6 }, 0), RgbColor.Ink);
    }
}
