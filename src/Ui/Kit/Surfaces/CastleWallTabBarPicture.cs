/*
 * Paints the tab bar from back to front: the wall with its battlements, the stone joints of the
 * tabs that aren't selected, and finally the tower, which covers the wall at the selected tab.
 * Draw divides the width between the two wings into equal tabs and continues the pattern into the
 * wings. DrawWall and DrawTower each build an open upper contour from left to right, which Close
 * completes, fills and outlines.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The main tab bar, drawn as a castle wall over the full width. The selected tab is a bright tower.
sealed record CastleWallTabBarPicture(int Count, int Chosen) : WidgetSprite
{
    public const float Height = 157;

    /// The height of the tabs that aren't selected, as a share of the tab bar's height. They are drawn as a castle wall, and the selected tab as a higher
    /// tower.
    public const float WallShare = 1 - WallTop * StageUnits / Height;

    /// <summary>
    /// These are in drawing units, measured from the upper edge, while Height is in the units of
    /// the layout. WallShare therefore multiplies WallTop by StageUnits.
    /// </summary>
    const float WallTop = 62, TowerTop = 4, Notch = 26, Overhang = 10;

    protected override float Reach => 8;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var wing = Wing(size);
        var tab = (size.Width - 2 * wing) / Count;
        // The number of additional tabs needed to fill a wing. With a wing of 100 and tabs of 200,
        // it is 1, and the wall starts at 100 - 200 = -100.
        var beside = (int)MathF.Ceiling(wing / tab);
        DrawWall(painter, size, first: wing - beside * tab, merlon: tab / 3);
        for (var i = -beside; i < Count + beside; i++)
            if (i != Chosen) DrawStones(painter, wing + i * tab);
        DrawTower(painter, wing + Chosen * tab - Overhang, tab + 2 * Overhang, size.Height);
    }

    static void DrawWall(SurfacePainter painter, SKSize size, float first, float merlon)
    {
        // The gaps are 30 below the top of the wall. Three merlons fit on a tab, so the pattern
        // repeats at the tab borders.
        const float gap = WallTop + 30;
        using var builder = new SKPathBuilder();
        builder.MoveTo(first - Overhang, gap);
        for (var x = first; x < size.Width - 1; x += merlon)
        {
            builder.LineTo(x + 8, gap);
            builder.QuadTo(x + 12, WallTop, x + 22, WallTop);
            builder.LineTo(x + merlon - 22, WallTop);
            builder.QuadTo(x + merlon - 12, WallTop, x + merlon - 8, gap);
        }
        builder.LineTo(size.Width + Overhang, gap);
        var colors = new Gradient([(RgbColor)0x8B74C2, (RgbColor)0x6A54A0, (RgbColor)0x48346F], [0, .22f, 1]);
        // Since first is at most 0, both vertical sides lie at least 10 outside the picture, where
        // their outline isn't visible.
        Close(painter, builder, first - Overhang, size.Width + Overhang, size.Height, colors);
    }

    /// <summary>
    /// Moves the same three joints to the tab's left edge. Their coordinates are fixed and don't
    /// scale with the tab's width.
    /// </summary>
    static void DrawStones(SurfacePainter painter, float left)
    {
        using var stones = SKPath.ParseSvgPathData("M30 122h40M150 158h36M22 194h30");
        painter.Canvas.Save();
        painter.Canvas.Translate(left, 0);
        painter.Line(stones, 6, ((RgbColor)0x3A2A5E).Alpha(.55));
        painter.Canvas.Restore();
    }

    static void DrawTower(SurfacePainter painter, float left, float width, float height)
    {
        const float gap = TowerTop + Notch;
        var (right, merlon) = (left + width, width / 4);
        using var builder = new SKPathBuilder();
        builder.MoveTo(left, gap);
        builder.QuadTo(left, TowerTop, left + 12, TowerTop);
        // Runs three times, for x at 0, 1/4 and 2/4 of the width, which makes three gaps between
        // four merlons. The 1 that is subtracted keeps rounding errors from adding a fourth gap.
        for (var x = left; x < right - merlon - 1; x += merlon)
        {
            builder.LineTo(x + merlon * .72f - 4, TowerTop);
            builder.QuadTo(x + merlon * .74f, gap, x + merlon * .82f, gap);
            builder.LineTo(x + merlon * .94f, gap);
            builder.QuadTo(x + merlon, gap, x + merlon + 6, TowerTop);
        }
        builder.LineTo(right - 12, TowerTop);
        builder.QuadTo(right, TowerTop, right, gap);
        Close(painter, builder, left, right, height, new([(RgbColor)0xFFF2D0, (RgbColor)0xFFD77E, (RgbColor)0xF5AB3D]));
    }

    /// Extends the shape beyond the lower edge, so that its outline isn't visible there.
    static void Close(SurfacePainter painter, SKPathBuilder builder, float left, float right, float height, Gradient colors)
    {
        builder.LineTo(right, height + Overhang);
        builder.LineTo(left, height + Overhang);
        builder.Close();
        using var shape = builder.Detach();
        painter.Fill(shape, colors);
        painter.Line(shape, 7, RgbColor.Ink);
    }
}
