/*
 * Draws characters from the cast into a rounded view. Portrait shows a fixed section of a hero and
 * passes other names on to WholeFigure, which fits the complete outline into the view. Both only
 * calculate position and zoom, and leave clipping, filter and drawing to Show.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

static class PortraitPainterExtensions
{
    /// <summary>
    /// The section of a hero that fills the view's width, relative to the feet at (0, 0). Upwards
    /// is negative.
    /// </summary>
    const float Left = -34, Top = -92, Width = 70, Height = 100;

    /// Draws the portrait of a character, cropped to the view. Tall heroes are scaled down. Other creatures are shown completely, since their heads can be at
    /// different positions.
    public static void Portrait(this SurfacePainter surfacePainter, string name, RoundedRect view, SKColorFilter? filter = null)
    {
        if (!Cast.Heroes.ContainsKey(name))
        {
            surfacePainter.WholeFigure(name, view, filter);
            return;
        }
        // A view 140 wide gives a zoom of 2 and puts the feet 68 right of its left edge and 184
        // below its top. A hero 125 high is then drawn at 2 * 100 / 125 = 1.6.
        var (skeletalFigure, zoom) = (Cast.Figure(name), view.Rect.Width / Width);
        surfacePainter.Show(skeletalFigure, view, filter, new(view.Rect.Left - Left * zoom, view.Rect.Top - Top * zoom),
            zoom * Math.Min(1, Height / skeletalFigure.Height));
    }

    public static void WholeFigure(this SurfacePainter surfacePainter, string name, RoundedRect view, SKColorFilter? filter = null, float scale = 1)
    {
        var (skeletalFigure, room) = (Cast.Figure(name), view.Rect);
        var outline = skeletalFigure.Outline();
        var reach = -outline.Top;                                 // includes crowns and ears, which are above the character's height
        // The tightest of three limits applies: body height, height including crown or ears, and
        // width.
        var zoom = scale * Math.Min(Math.Min(room.Height * .82f / skeletalFigure.Height, room.Height * .92f / reach), room.Width * .92f / outline.Width);
        // Places the body around the middle, but moves it down if its highest point would come
        // closer to the top than 4% of the height.
        var feet = Math.Max(room.MidY + skeletalFigure.Height * zoom * .55f, room.Top + room.Height * .04f + reach * zoom);
        surfacePainter.Show(skeletalFigure, view, filter, new(room.MidX - outline.MidX * zoom, feet + (1 - scale) * room.Height * .35f), zoom);
    }

    static void Show(this SurfacePainter surfacePainter, SkeletalFigure skeletalFigure, RoundedRect view, SKColorFilter? filter, SKPoint feet, float zoom)
    {
        using var edge = view.ToOutline();
        using var paint = new SKPaint { ColorFilter = filter };
        surfacePainter.Canvas.Save();
        surfacePainter.Canvas.ClipRoundRect(edge, SKClipOperation.Intersect, true);
        // The layer applies the filter once to the finished figure instead of to its overlapping
        // parts. It needs its own Restore, besides the one for Save.
        surfacePainter.Canvas.SaveLayer(paint);
        surfacePainter.Canvas.Translate(feet);
        surfacePainter.Canvas.Scale(zoom);
        skeletalFigure.Draw(surfacePainter.Canvas, hasShadow: false);
        surfacePainter.Canvas.Restore();
        surfacePainter.Canvas.Restore();
    }
}
