using System.Runtime.InteropServices;
using SkiaSharp;

namespace Game.Art;

/// The position of a sprite in its sheet, and its position in the coordinates of the drawing. Empty sprites have no size.
public readonly record struct Sprite(SKRect Source, SKRect Place);

/// Draws several small drawings to one image. There is a gap of one pixel between them, so that they don't affect each other when they are scaled.
sealed class SpriteSheetBuilder(float density)
{
    const int Width = 1024, Margin = 1;
    readonly List<(Sprite Sprite, Action<SKCanvas> Draw)> drawings = [];
    int x, y, rowHeight;

    public void Add(SKRect place, Action<SKCanvas> draw)
    {
        var (width, height) = (Pixels(place.Width), Pixels(place.Height));
        if (x + width > Width) (x, y, rowHeight) = (0, y + rowHeight, 0);
        var corner = new SKPoint(place.Left - Margin / density, place.Top - Margin / density);
        var sprite = new Sprite(SKRect.Create(x, y, width, height), SKRect.Create(corner, new(width / density, height / density)));
        drawings.Add((sprite, draw));
        x += width;
        rowHeight = Math.Max(rowHeight, height);
    }

    /// Draws all added drawings into one picture. Returns the picture, and the position of each drawing in it, in the order in which they were added.
    public (SKImage Picture, Sprite[] Sprites) Paint()
    {
        var width = (int)drawings.Max(drawing => drawing.Sprite.Source.Right);
        using var surface = SKSurface.Create(new SKImageInfo(width, y + rowHeight));
        foreach (var (sprite, draw) in drawings) Paint(surface.Canvas, sprite, draw);
        using var pixels = surface.PeekPixels();
        return (surface.Snapshot(), [.. drawings.Select(drawing => Trim(drawing.Sprite, pixels))]);
    }

    void Paint(SKCanvas canvas, Sprite sprite, Action<SKCanvas> draw)
    {
        canvas.Save();
        canvas.ClipRect(sprite.Source);
        canvas.Translate(sprite.Source.Left, sprite.Source.Top);
        canvas.Scale(density);
        canvas.Translate(-sprite.Place.Left, -sprite.Place.Top);
        draw(canvas);
        canvas.Restore();
    }

    /// Removes empty borders, since copying transparent pixels takes time, too.
    Sprite Trim(Sprite sprite, SKPixmap pixels)
    {
        var all = MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());
        var row = pixels.RowBytes / sizeof(uint);
        var room = SKRectI.Round(sprite.Source);
        var (left, top, right, bottom) = (room.Right, room.Bottom, room.Left, room.Top);
        for (var line = room.Top; line < room.Bottom; line++)
        {
            var linePixels = all.Slice(line * row + room.Left, room.Width);
            var first = linePixels.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            (left, right) = (Math.Min(left, room.Left + first), Math.Max(right, room.Left + linePixels.LastIndexOfAnyExcept(0u) + 1));
            (top, bottom) = (Math.Min(top, line), line + 1);
        }
        if (left >= right) return default;
        var source = SKRect.Intersect(SKRect.Inflate(new(left, top, right, bottom), Margin, Margin), sprite.Source);
        var corner = new SKPoint(sprite.Place.Left + (source.Left - sprite.Source.Left) / density,
            sprite.Place.Top + (source.Top - sprite.Source.Top) / density);
        return new(source, SKRect.Create(corner, new(source.Width / density, source.Height / density)));
    }

    int Pixels(float units) => (int)MathF.Ceiling(units * density) + 2 * Margin;
}
