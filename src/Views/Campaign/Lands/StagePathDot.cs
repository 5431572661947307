using System.Numerics;
using Engine.Drawing;
using Game.Art;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// A dot of the path between two stages on the campaign's map. Paler where the player hasn't been yet.
sealed record StagePathDot(bool IsWalked) : StaticSprite
{
    public override float Margin => 6;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var dot = VectorPath.Circle(size.X / 2, size.Y / 2, size.X / 2);
        canvas.Fill(dot.Move(0, 4), new RgbColor(0x1E1A52).Alpha(IsWalked ? .5 : .3));
        canvas.Fill(dot, IsWalked ? RgbColor.White : new RgbColor(0xBCC8E2).Alpha(.8));
    }
}
