/*
 * Samples three fixed pixels of the forge over many frames and compares how many colours each has
 * shown.
 */
using Engine.Platform;
using Game.Art;
using SkiaSharp;
using Xunit;

namespace Tests.Art;

public class SceneryMotionTests
{
    /// The coals in front of the fire, and everything else, stay as they are.
    [Fact]
    public void Only_the_fire_of_the_forge_moves()
    {
        var game = new HeadlessHost();
        game.Scene.Pictures.WaitsForSprites = false;
        game.Scene.Root.Landscape("forge");
        var (fire, coals, wall) = (new HashSet<SKColor>(), new HashSet<SKColor>(), new HashSet<SKColor>());
        // Stops as soon as the fire has shown two colours, or fails after 600 frames, 42 seconds
        // of game time.
        for (var frame = 0; frame < 600 && fire.Count < 2; frame++)
        {
            game.Run(seconds: .07);
            using var picture = game.Picture(pixelsPerUnit: 1);
            fire.Add(picture.GetPixel(170, 360));
            coals.Add(picture.GetPixel(180, 515));
            wall.Add(picture.GetPixel(600, 300));
            // Game time runs without real time passing, so this pause lets other threads get on.
            Thread.Sleep(1);
        }
        Assert.True(fire.Count > 1);
        Assert.Single(coals);
        Assert.Single(wall);
    }
}
