using SkiaSharp;

namespace Engine.Drawing;

/// Draws sprites into memory, on several cores if that is faster.
static class ParallelRasterizer
{
    /// The platform's native pixel format: drawing lines and plain colours in it is three times as fast as in others.
    public static readonly SKColorType Colors = SKImageInfo.PlatformColorType;

    /// Draws a picture in horizontal bands in parallel. Each band uses the coordinates of the whole picture.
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
            PixelBufferPool.Return(pixels);
            throw;
        }
        return PixelBufferPool.ToImage(pixels);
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
