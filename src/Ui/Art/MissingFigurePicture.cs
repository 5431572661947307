using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Art;

/// The placeholder for a figure that doesn't exist. Drawing fails, which is reported, and the name is shown instead.
sealed record MissingFigurePicture(string Name) : StaticSprite
{
    public override void Draw(SKCanvas canvas, Vector2 size) => Cast.Figure(Name).Draw(canvas);
}
