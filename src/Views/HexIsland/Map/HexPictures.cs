/*
 * Draws the parts of the island's map: land, water, highlights and pins. HexTileShape.At builds
 * the rounded outline that the land and highlight pictures share, so a change to its proportions
 * affects them all, and the map uses HexTileShape.Size to place them. Each picture paints from
 * back to front, and later shapes cover parts of earlier ones; the order of the calls therefore
 * matters.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Art;
using Game.Art.Landscapes;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.HexIsland.Map;

/// The hexagonal shape that all tiles of the Mystery Island have.
static class HexTileShape
{
    /// <summary>
    /// The hexagon stands on a corner, so its width is the radius times the square root of 3, about
    /// 115.5. Flatness squeezes only the vertical direction: rows are 66.7 * 1.5 * .8, about 80,
    /// apart.
    /// </summary>
    public const float Radius = 66.7f, Flatness = .8f, Width = Radius * 1.732f, Row = Radius * 1.5f * Flatness;
    const float Roundness = .16f;

    public static readonly Vector2 Size = new(Width, 2 * Radius * Flatness);

    /// <summary>
    /// The outline around the centre (x, y). A share below 1 shrinks it towards that centre, for
    /// rings inside a tile.
    /// </summary>
    public static VectorPath At(float x, float y, float share = 1)
    {
        // Corner 0 is at -90 degrees, which is the top because y grows downwards; the others
        // follow clockwise in steps of 60 degrees.
        Vector2[] corners = [.. Enumerable.Range(0, 6).Select(corner => float.DegreesToRadians(60 * corner - 90))
            .Select(angle => new Vector2(x + MathF.Cos(angle) * Radius * share, y + MathF.Sin(angle) * Radius * Flatness * share))];
        return VectorPath.Data(string.Join("", corners.Select((corner, index) =>
        {
            // Each corner is replaced by a curve that starts and ends 16% along its two sides.
            // Adding 5 modulo 6 gives the previous corner without a negative index: for corner 0
            // it is 5.
            var before = Vector2.Lerp(corner, corners[(index + 5) % 6], Roundness);
            var after = Vector2.Lerp(corner, corners[(index + 1) % 6], Roundness);
            // Control points two thirds of the way to the corner make the cubic curve equal to a
            // quadratic one with the corner as its control point.
            var (into, outOf) = (Vector2.Lerp(before, corner, 2 / 3f), Vector2.Lerp(after, corner, 2 / 3f));
            return $"{(index == 0 ? "M" : "L")}{Spot(before)}C{Spot(into)} {Spot(outOf)} {Spot(after)}";
        })) + "Z");

        // Path data needs a point as the decimal separator, whatever the language of the system.
        static string Spot(Vector2 point) => FormattableString.Invariant($"{point.X:0.##} {point.Y:0.##}");
    }
}

/// A tile of land on the map of the Mystery Island. Darker if the player can't reach it yet.
sealed record HexTilePicture(char Ground, bool IsAhead) : StaticSprite
{
    const float Height = 23;

    /// <summary>
    /// The block of earth reaches 23 below the top face, which already fills the height of
    /// HexTileShape.Size, so it is drawn beyond the lower edge.
    /// </summary>
    public override float Margin => 40;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var (ground, x, y) = (HexGroundStyle.All[$"{Ground}"], size.X / 2, size.Y / 2);
        var (top, side) = IsAhead ? (ground.Top.Dark(.075), ground.Side.Dark(.1)) : (ground.Top, ground.Side);
        // The same outline is painted at offsets of 23, 13.8, about 6 and 0, from the bottom up.
        // Each fill leaves only a strip of the one below visible, which gives the tile its
        // thickness.
        canvas.Line(HexTileShape.At(x, y + Height), 5, ground.Earth.Dark(.5));
        canvas.Fill(HexTileShape.At(x, y + Height), ground.Earth.Dark(.14));
        canvas.Fill(HexTileShape.At(x, y + Height * .6f), ground.Earth);
        canvas.Fill(HexTileShape.At(x, y + Height * .26f), side);
        canvas.Fill(HexTileShape.At(x, y), top);
        canvas.Line(HexTileShape.At(x, y), 2.7f, ground.Side.Dark(.2));
        canvas.Line(HexTileShape.At(x, y, .9f), 3.3f, RgbColor.White.Alpha(IsAhead ? .16 : .34));
    }
}

/// The shallow water around the Mystery Island.
sealed record HexShorePicture : StaticSprite
{
    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new RgbColor(0x8FF0EA).Alpha(.38) };
        canvas.DrawOval(SKRect.Create(size.X, size.Y), paint);
    }
}

/// The highlight of a tile on the Mystery Island that the player can enter next.
sealed record ReachableHexPicture(RgbColor Color) : StaticSprite
{
    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var ring = HexTileShape.At(size.X / 2, size.Y / 2, .84f);
        canvas.Fill(ring, Color.Alpha(.45));
        // The wide dark line comes first, so that the narrow light one on top leaves a dark border
        // of 2.65 on both sides.
        canvas.Line(ring, 10, Color.Dark(.45));
        canvas.Line(ring, 4.7f, Color.Light(.5));
    }
}

/// The highlight of a completed tile on the Mystery Island.
sealed record ConqueredHexPicture : StaticSprite
{
    /// <summary>
    /// VazovidiMap also uses this for the tile under the mouse, so a change here affects both
    /// highlights.
    /// </summary>
    public override void Draw(SKCanvas canvas, Vector2 size) => canvas.Fill(HexTileShape.At(size.X / 2, size.Y / 2, .84f), RgbColor.White.Alpha(.34));
}

/// A map pin with an icon. Its tip is in the centre of the lower edge.
sealed record HexPinPicture(string Icon, RgbColor Color) : WidgetSprite
{
    protected override float Reach => 8;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        // At 68 by 82, the centre of the disc is at (34, 34.4) and its radius is 27.9.
        var (x, y, radius) = (size.Width / 2, size.Height * .42f, size.Width * .41f);
        // The triangle runs from the tip up into the disc. Its upper edge is hidden, since the
        // disc is painted over it.
        using var point = SKPath.ParseSvgPathData(
            FormattableString.Invariant($"M{x} {size.Height}L{x - radius * .45f} {y + radius * .8f}H{x + radius * .45f}Z"));
        painter.Line(point, 9, RgbColor.Ink);
        painter.Fill(point, (SKColor)RgbColor.Ink);
        using var rim = SurfacePainter.Oval(new(x - radius - 7, y - radius - 7, x + radius + 7, y + radius + 7));
        using var edge = SurfacePainter.Oval(new(x - radius, y - radius, x + radius, y + radius));
        // The face is a little higher than the edge behind it, so the darker colour shows more at
        // the bottom (.13 of the radius) than at the top (.07).
        using var face = SurfacePainter.Oval(new(x - radius * .9f, y - radius * .93f, x + radius * .9f, y + radius * .87f));
        painter.Fill(rim, (SKColor)RgbColor.Ink);
        painter.Fill(edge, (SKColor)Color.Dark(.2));
        painter.Fill(face, (SKColor)Color);
        painter.Icon(Icon, x, y, radius * 1.45f);
    }
}

/// The sea around the Mystery Island, as the background of its map.
sealed record HexSeaPicture : StaticSprite
{
    public override float Margin => 0;
    /// <summary>
    /// Holds only while the gradient in Draw covers the whole size with solid colours.
    /// </summary>
    public override bool IsOpaque => true;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        new GradientLayer(0, size.Y, [0x2C86CF, 0x2FB3D6, 0x27A0C4], [0, .4f, 1], null).Draw(canvas);
        Campaign.Lands.EpisodeLandPainter.DrawWaves(canvas, size, 0xBFF4FF);
    }
}
