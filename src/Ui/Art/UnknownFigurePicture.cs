using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Art;

/// Nobody of the cast. His picture breaks, which is reported, and shows his name.
sealed record UnknownFigurePicture(string Name) : StaticSprite
{
    public override void Draw(SKCanvas canvas, Vector2 size) => Cast.Figure(Name).Draw(canvas);
}
