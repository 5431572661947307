/*
 * Draws an episode's scenery from back to front: sea, waves, dusk, islands, then floating props.
 * Land supplies colours and shapes, Road the positions and zoom.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Campaign.Lands;

/// A land from near: its sea and all its islands.
public sealed record EpisodeGround(int Episode, Road Road) : Still
{
    public override float Margin => 0;
    public override bool IsOpaque => true;
    public override bool MayComeLate => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var land = Land.Of(Episode);
        land.DrawSea(canvas, 0, size.Y);
        // The remainder is below DrawnWidth, so the first strip starts left of the edge and no gap
        // opens there.
        for (var left = Road.Wing % Landscape.DrawnWidth - Landscape.DrawnWidth; left < size.X; left += Landscape.DrawnWidth)
        {
            canvas.Save();
            canvas.Translate(left, 0);
            LandBrush.DrawWaves(canvas, size with { X = Landscape.DrawnWidth }, land.Foam);
            canvas.Restore();
        }
        LandBrush.DrawDusk(canvas, size);
        // Counts down so that the first island is painted last, over any later one it overlaps.
        for (var island = land.Islands.Length - 1; island >= 0; island--)
        {
            canvas.Save();
            canvas.Translate(Road.PlaceOf(land, island).X, Road.PlaceOf(land, island).Y);
            canvas.Scale(Road.Zoom);
            land.DrawIsland(canvas, island);
            canvas.Restore();
        }
        land.DrawProps(canvas, Road.Afloat(land));
    }
}
