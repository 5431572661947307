/*
 * Paints a country's flag from its CountryFlagDesign. Draw paints a white frame, limits the canvas
 * to the frame's interior and scales it to the design's coordinates. It then lays down the stripes
 * and, over them, the marks, which Shape turns into paths.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Guilds.Regions;

/// A flag with rounded corners and an aspect ratio of 3:2.
sealed record FlagPicture(string Country) : WidgetSprite
{
    const float Width = 60, Height = 40;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var interior = painter.Frame(new(size, size.Height * .16f), Gradient.Down(RgbColor.White, RgbColor.White), border: 4);
        using var outline = interior.ToOutline();
        // Clipping must come before the translation and scaling, because the outline is in the
        // sprite's own coordinates.
        painter.Canvas.ClipRoundRect(outline, SKClipOperation.Intersect, antialias: true);
        painter.Canvas.Translate(interior.Rect.Left, interior.Rect.Top);
        // From here on, everything is drawn in units of 60 × 40. An interior of 120 × 80 gives a
        // scale of 2.
        painter.Canvas.Scale(interior.Rect.Width / Width, interior.Rect.Height / Height);

        // The country must be a key of the designs; the sprite providers check this before they
        // create a picture.
        var flag = CountryFlagDesign.All[Country];
        // Each stripe is drawn at full height and the next one covers its lower part, so no gaps
        // appear between them. Three stripes start at 0, 13.3 and 26.7.
        for (var i = 0; i < flag.Across.Count; i++) Fill(painter, flag.Across[i], SKRect.Create(0, i * Height / flag.Across.Count, Width, Height));
        for (var i = 0; i < flag.Upright.Count; i++) Fill(painter, flag.Upright[i], SKRect.Create(i * Width / flag.Upright.Count, 0, Width, Height));
        foreach (var mark in flag.Marks)
        {
            using var shape = Shape(mark);
            Fill(painter, mark.Color, shape);
        }
    }

    static SKPath Shape(CountryFlagDesign.Mark mark)
    {
        // Path data take precedence over the other shapes. The arrays below count only if their
        // length fits; otherwise they add nothing.
        if (mark.Path is { } data) return SKPath.ParseSvgPathData(data);
        using var builder = new SKPathBuilder();
        if (mark.Box is [var left, var top, var width, var height]) builder.AddRect(SKRect.Create(left, top, width, height));
        if (mark.Disc is [var x, var y, var radius]) builder.AddCircle(x, y, radius);
        // The third number is the radius. The fourth may be missing, and then the star isn't
        // turned.
        if (mark.Star is [var middleX, var middleY, var points, .. var turn])
            builder.AddPoly(Star(middleX, middleY, points, turn.FirstOrDefault()), close: true);
        return builder.Detach();
    }

    /// <summary>
    /// Ten corners, 36 degrees apart and clockwise from the top, alternate between tips and
    /// notches. With a radius of 10, the notches are 3.82 from the middle.
    /// </summary>
    static SKPoint[] Star(float x, float y, float radius, float turn) =>
        [.. Enumerable.Range(0, 10).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i * 36 + turn) * MathF.PI / 180);
            var reach = i % 2 == 0 ? radius : radius * .382f;
            return new SKPoint(x + reach * sin, y - reach * cos);
        })];

    static void Fill(SurfacePainter painter, SKColor color, SKRect place)
    {
        using var paint = new SKPaint { Color = color };
        painter.Canvas.DrawRect(place, paint);
    }

    static void Fill(SurfacePainter painter, SKColor color, SKPath shape)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        painter.Canvas.DrawPath(shape, paint);
    }
}
