using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// A land from near: its sea and all its islands. On its sides, -1 and 1, lies more of the sea.
public sealed record EpisodeGround(int Episode, int Side = 0) : Still
{
    public static readonly Vector2 Size = new(720, 1600);

    public override float Margin => 0;
    public override bool IsOpaque => true;
    public override bool MayComeLate => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var land = Land.Of(Episode);
        land.DrawSea(canvas, 0, size.Y);
        LandBrush.DrawWaves(canvas, size, land.Foam);
        LandBrush.DrawDusk(canvas, size);
        foreach (var (place, isle) in land.Islands.Index().Reverse())
        {
            canvas.Save();
            canvas.Translate(isle.X - Side * size.X, isle.Y);             // a shore may reach over the edge
            land.DrawIsland(canvas, place);
            canvas.Restore();
        }
        land.DrawProps(canvas, land.Afloat);
    }
}
