/*
 * Draws a picture dyed for snow through a SpriteCache and samples its pixels. Meadow supplies a
 * green left half and a gray right half, so one drawing shows both what must change and what must
 * not.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Empire.Land;
using SkiaSharp;
using Xunit;

namespace Tests.Empire;

public sealed class SeasonTintTests
{
    /// Large pictures are drawn in several parts. Only the green colours of the land turn white.
    [Fact]
    public void Snow_covers_the_green_of_a_large_picture_up_to_its_end()
    {
        // Errors from the cache are thrown, so they fail the test.
        var (store, size) = (new SpriteCache(error => throw error), new Vector2(700, 900));
        store.Begin(pixelsPerUnit: 1);
        using var picture = new SKBitmap(700, 900);
        using var canvas = new SKCanvas(picture);
        store.Draw(canvas, SeasonTint.Of("Snow").Dye(new Meadow()), size);

        // Samples the top, the middle and the last row but one of 900, at x 100 in the green and x
        // 600 in the gray.
        foreach (var y in new[] { 1, 450, 898 })
        {
            Assert.Equal(new SKColor(180, 224, 255), picture.GetPixel(100, y));
            Assert.Equal(SKColors.Gray, picture.GetPixel(600, y));
        }
    }

    sealed record Meadow : StaticSprite
    {
        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            canvas.Clear(SKColors.Gray);
            using var green = new SKPaint { Color = new(100, 200, 100) };
            canvas.DrawRect(0, 0, size.X / 2, size.Y, green);
        }
    }
}
