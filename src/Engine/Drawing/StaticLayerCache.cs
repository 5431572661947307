using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// Caches the unchanging graphics below everything that moves: draws them once and copies the result until one of them changes.
sealed class StaticLayerCache(Stage stage)
{
    const int RestingFrames = 2, Least = 2;
    static readonly SKSamplingOptions exact = new(SKFilterMode.Nearest);
    readonly List<Part> parts = [];
    SKImage? picture;
    SKMatrix scale;
    int count, frame;

    /// Draws the unchanging graphics. Returns the index in the draw list from which the others must be drawn.
    public int Draw(SKCanvas target, DrawList drawList, int first, int end)
    {
        frame++;
        if (scale != target.TotalMatrix)
        {
            Forget();
            scale = target.TotalMatrix;
        }
        var resting = CountStatic(drawList, first, end);
        var place = SKRectI.Ceiling(scale.MapRect(stage.WindowBounds), outwards: true);
        if (resting != count)
        {
            Forget();
            if (resting >= Least) Fill(place, first, resting);
        }
        if (picture is null) return first;
        target.Save();
        target.ResetMatrix();
        target.DrawImage(picture, place.Left, place.Top, exact);
        target.Restore();
        return first + count;
    }

    /// The number of graphics, from the lowest up, that haven't changed lately.
    int CountStatic(DrawList drawList, int first, int end)
    {
        var (seen, resting) = (0, -1);
        for (; first + seen < end && Capture(drawList[first + seen]) is { } part; seen++)
        {
            if (seen == parts.Count) parts.Add(part);
            else if (part with { Since = parts[seen].Since } != parts[seen]) parts[seen] = part;
            if (resting < 0 && frame - parts[seen].Since < RestingFrames) resting = seen;
        }
        parts.RemoveRange(seen, parts.Count - seen);
        return resting < 0 ? seen : resting;
    }

    Part? Capture(Shown shown)
    {
        var (graphic, view) = shown;
        return view.Lens is null && graphic.VisualState(view.Room.Size) is { } look
            ? new(graphic, look, stage.Place(view), view.Room.Size, view.Clip, view.IsSeen, graphic.Tint, graphic.Material, frame)
            : null;
    }

    void Fill(SKRectI place, int first, int resting)
    {
        count = resting;
        picture = ParallelRasterizer.Paint(new(place.Width, place.Height, ParallelRasterizer.Colors, SKAlphaType.Premul), bands: 1, canvas =>
        {
            canvas.SetMatrix(scale.PostConcat(SKMatrix.CreateTranslation(-place.Left, -place.Top)));
            stage.DrawPrepared(canvas, first, first + resting);
        });
    }

    void Forget()
    {
        picture?.Dispose();
        (picture, count) = (null, 0);
    }

    /// How a graphic is drawn, and since which frame this hasn't changed.
    readonly record struct Part(
        Graphic Graphic, object Look, SKMatrix Place, Vector2 Size, SKRect? Clip, bool IsSeen, SKColor Tint, Material? Material, int Since);
}
