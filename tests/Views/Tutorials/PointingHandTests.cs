/*
 * Finds the tutorial hand by comparing pictures taken without and with it, then measures the
 * changed pixels against the target, its neighbours and the place that TutorialHandTargetFinder
 * reports. A second test uses bounds instead of pixels, to see that the hand at the battle button
 * fits into the window. Pixel positions are compared directly with PointBounds, so the pictures
 * and the stage must share one scale.
 */
using System.Numerics;
using Engine.Building;
using Engine.Drawing;
using Game.Home;
using Game.Tutorials;
using SkiaSharp;
using Tests.Screens;
using Xunit;

namespace Tests.Tutorials;

public class PointingHandTests
{
    readonly PlayedGame played = new();

    /// A small button, a tile in an upright window, a large button and an ability.
    [Theory]
    [InlineData(HandPositions.TopRight, 112, 48)]
    [InlineData(HandPositions.BottomRight, 75, 69)]
    [InlineData(HandPositions.BottomLeft, 340, 130)]
    [InlineData(HandPositions.TopLeft, 78, 78)]
    public void The_fingertip_never_leaves_what_it_points_at_and_the_neighbours_stay_in_sight(HandPositions side, int width, int height)
    {
        const float OutlineWidth = 12, LargestShare = .25f;
        var target = played.Host.Scene.Root.Child("Target").Center(width, height);
        // Has to be taken before the hand exists, because each pixel that differs from it later
        // counts as part of the hand.
        using var empty = played.Host.Picture();
        var hand = target.PointingHand(side);
        var (min, max) = target.PointBounds;
        // The direction from the hand towards its fingertip, with y growing downwards. The drawn
        // pixel that lies farthest along it is the tip: for BottomRight, (10, 10) scores -13.9 and
        // (50, 50) scores -69.5, so the upper left one wins.
        var pointing = side switch
        {
            HandPositions.BottomRight => new Vector2(-.57f, -.82f),
            HandPositions.BottomLeft => new(.57f, -.82f),
            HandPositions.TopRight => new(-.82f, .57f),
            _ => new(.82f, .57f),
        };

        for (var moment = 0; moment < 10; moment++) Look(isPulsing: false);
        hand.Pulse();
        for (var moment = 0; moment < 10; moment++) Look(isPulsing: true);

        void Look(bool isPulsing)
        {
            played.Host.Run(seconds: .08);
            using var picture = played.Host.Picture();
            var drawn = Differences(empty, picture);
            var tip = drawn.MaxBy(point => Vector2.Dot(point, pointing));
            Assert.True(Vector2.Clamp(tip, min, max) == tip, $"The tip is at {tip}, the target from {min} to {max}.");
            Assert.InRange(Vector2.Distance(tip, TutorialHandTargetFinder.Find(played.Host)!.Value), 0, OutlineWidth);
            if (isPulsing) return;
            // Divides the surroundings into cells of the target's size, as if equal neighbours lay
            // around it. With a width of 112, a pixel 20 to the left of the target falls into
            // column -1. Of a 112 x 48 neighbour, at most 1344 of 5376 pixels may be covered.
            var covered = drawn.Where(point => Vector2.Clamp(point, min, max) != point)
                .CountBy(point => (MathF.Floor((point.X - min.X) / width), MathF.Floor((point.Y - min.Y) / height)));
            Assert.All(covered, neighbour => Assert.InRange((float)neighbour.Value / (width * height), 0, LargestShare));
        }
    }

    /// The button is in the window's corner.
    [Theory]
    [InlineData(9 / 16f)]
    [InlineData(16 / 9f)]
    public void The_hand_at_the_battle_button_lies_within_the_window(float aspect)
    {
        using var started = new StartedGame();
        started.Game.Host.Stage.Resize(aspect);
        Sample.OpenKingdom(started.Game);
        var battle = started.Game.Shown<MainBattleButtonView>()!;
        var hand = battle.hand;
        battle.Enabled = false;                                   // it would hide the hand again
        hand.Object.SetActive(true);
        started.Game.Settled().SavePicture($"Hand-At-Battle-{aspect:0.0}");

        var (min, max) = hand.Arm.GetAll<SpriteGraphic>(includeInactive: true).Single().PointBounds;
        var (first, last) = hand.WindowBounds;
        Assert.True(Vector2.Clamp(min, first, last) == min && Vector2.Clamp(max, first, last) == max, $"The hand reaches from {min} to {max}, the window from {first} to {last}.");
    }

    static List<Vector2> Differences(SKBitmap one, SKBitmap other)
    {
        var (before, after) = (one.Pixels, other.Pixels);
        // Pixels are stored row by row: in a picture 100 wide, index 250 is the point (50, 2). One
        // index serves both pictures, so they must have the same size.
        return [.. Enumerable.Range(0, before.Length).Where(i => before[i] != after[i]).Select(i => new Vector2(i % one.Width, i / one.Width))];
    }
}
