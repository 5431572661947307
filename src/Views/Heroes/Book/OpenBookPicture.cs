/*
 * Paints an open book as a leather cover with two stacked leaves on either side of the spine. Draw
 * moves the origin to the spine and mirrors the canvas for each side, so DrawLeaf and DrawRibbon
 * only need to describe the right half.
 */
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Heroes.Book;

/// The picture of an open book. The selected page is highlighted.
sealed record OpenBookPicture(int ReadPage) : WidgetSprite
{
    static readonly RgbColor leather = 0x9A3348;

    /// <summary>
    /// The ribbon's tips end 22 below the picture's own height, and half of its outline adds 2.5,
    /// so the drawing needs this room outside its bounds.
    /// </summary>
    protected override float Reach => 30;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (half, height) = (size.Width / 2, size.Height);
        painter.Edge(painter.Frame(new RoundedRect(SKRect.Create(0, 46, size.Width, height - 46), 26), Gradient.Down(leather.Light(.15), leather.Dark(.25))),
            -8, leather.Dark(.45));
        painter.Canvas.Translate(half, 0);
        for (var page = 0; page < 2; page++)
        {
            // The flips add up: the first pass is mirrored and paints page 0 on the left, the
            // second flips back and paints page 1 on the right.
            painter.Canvas.Scale(-1, 1);
            DrawLeaf(painter, half - 20, height - 14, top: 16, Gradient.Down(0xD9BE8C, 0xC4A26C));
            // The upper leaf is 14 narrower and ends 16 higher than the one beneath, whose rim
            // therefore stays visible as a second sheet.
            DrawLeaf(painter, half - 34, height - 30, top: 0, page == ReadPage ? Gradient.Down(0xFFFDF4, Palette.Parchment)
                : Gradient.Down(0xDCC8A4, 0xCBB183));
            if (page == ReadPage) DrawRibbon(painter, height);
        }
    }

    static void DrawLeaf(SurfacePainter painter, float width, float foot, float top, Gradient paper)
    {
        var (near, far) = (width * .25f, width * .65f);
        using var leaf = SurfacePainter.Path(
            $"M0 {top + 44}C{near} {top - 14} {far} {top + 2} {width} {top + 26}V{foot - 12}C{far} {foot - 34} {near} {foot - 46} 0 {foot}Z");
        painter.Fill(leaf, paper);
        painter.Line(leaf, 6, RgbColor.Ink);
    }

    static void DrawRibbon(SurfacePainter painter, float height)
    {
        using var ribbon = SurfacePainter.Path($"M22 30L58 17V{height + 22}L40 {height + 2}L22 {height + 22}Z");
        painter.Fill(ribbon, Gradient.Down(Palette.Cloth.Light(.2), Palette.Cloth.Dark(.1)));
        painter.Line(ribbon, 5, RgbColor.Ink);
    }
}
