using SkiaSharp;

namespace Engine.Drawing;

/// Fills pictures in memory, on all cores where that pays.
static class ParallelRasterizer
{
    /// Lines and plain colours are drawn three times as fast in the platform's own order of colours as in any other.
    public static readonly SKColorType Colors = SKImageInfo.PlatformColorType;

    /// Each band is drawn by itself, on a canvas that measures from the corner of the whole picture.
    public static SKImage Paint(SKImageInfo info, int bands, Action<SKCanvas> draw)
    {
        using var pixels = PixelBufferPool.Take(info);
        var height = (info.Height + bands - 1) / bands;
        try
        {
            if (bands == 1) PaintBand(pixels, 0, height, draw);
            else Parallel.For(0, (info.Height + height - 1) / height, band => PaintBand(pixels, band * height, height, draw));
        }
        catch
        {
            PixelBufferPool.GiveBack(pixels);
            throw;
        }
        return PixelBufferPool.Keep(pixels);
    }

    static void PaintBand(SKPixmap pixels, int top, int height, Action<SKCanvas> draw)
    {
        var info = pixels.Info.WithSize(pixels.Width, Math.Min(height, pixels.Height - top));
        using var surface = SKSurface.Create(info, pixels.GetPixels(0, top), pixels.RowBytes);
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.Translate(0, -top);
        draw(surface.Canvas);
    }
}
