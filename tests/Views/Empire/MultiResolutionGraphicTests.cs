/*
 * Checks when a MultiResolutionGraphic draws its content anew as its parent is scaled. Square
 * notes the horizontal scale of each drawing in a list shared with the test, so the list shows
 * both how often and how finely it was drawn.
 */
using System.Numerics;
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using Game.Empire.Land;
using SkiaSharp;
using Xunit;

namespace Tests.Empire;

public sealed class MultiResolutionGraphicTests
{
    readonly List<float> drawn = [];

    /// A map that scrolls to a building passes many others.
    [Fact]
    public void A_picture_becomes_finer_when_the_map_has_come_to_rest()
    {
        var game = new HeadlessHost();
        game.Scene.Pictures.WaitsForSprites = false;
        var map = game.Scene.Root.Child("Map").Center(10, 10);
        map.Add(new MultiResolutionGraphic(new Square(drawn)));
        foreach (var zoom in new[] { 1, 1.3f, 1.6f, 1.9f }) Show(zoom);
        // Four zooms up to 1.9 led to one drawing, at scale 1.
        Assert.Equal([1], drawn);
        game.Run(seconds: .5);
        Show(1.9f);
        // After half a second without zooming, the same 1.9 leads to a second drawing, at scale 2
        // rather than 1.9.
        Assert.Equal([1, 2], drawn);

        void Show(float zoom)
        {
            map.Scale = new(zoom);
            game.Picture(pixelsPerUnit: 1).Dispose();
            Task.WaitAll(game.Scene.Pictures.Unfinished);
        }
    }

    sealed record Square(List<float> Drawn) : StaticSprite
    {
        public override void Draw(SKCanvas canvas, Vector2 size) => Drawn.Add(canvas.TotalMatrix.ScaleX);
    }
}
