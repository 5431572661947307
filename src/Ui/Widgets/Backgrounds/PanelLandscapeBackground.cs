using System.Numerics;
using Engine.Drawing;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Widgets.Backgrounds;

/// A part of a landscape with the width of the panel. Height tells which part is visible, from 0 for the lowest to 1 for the highest.
sealed record PanelLandscapeBackground(string Landscape, float Height) : StaticSprite
{
    const float Proportion = 1600 / 720f;

    public override float Margin => 0;
    public override bool IsOpaque => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var whole = size with { Y = Math.Max(size.Y, size.X * Proportion) };
        canvas.Translate(0, (size.Y - whole.Y) * (1 - Height));
        new LandscapePicture(Landscape).Draw(canvas, whole);
    }
}
