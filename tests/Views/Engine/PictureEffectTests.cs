/*
 * Paints a red frame with a blue middle, plain and with a lime outline, on a headless stage and
 * reads the colours along one row of the finished picture. Each case supplies the function that
 * creates the graphic; the test centres it in a box of 60, lets the game run and compares one
 * letter per sample.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Platform;
using SkiaSharp;
using Xunit;

namespace Tests.Engine;

public class PictureEffectTests
{
    /// The colours along the middle of a box of 60, from one unit outside of it, every 10 units: red, blue, green, or nothing.
    public static TheoryData<string, Func<SceneObject, Graphic>, string> Effects => new()
    {
        { "plain", parent => parent.Paint(new Frame()), ".rrbbrr." },
        { "outlined", parent => parent.Paint(new SilhouetteSprite(new Frame(), SKColors.Lime, Width: 8)), "grrbbrrg" },
    };

    [Theory, MemberData(nameof(Effects))]
    public void A_picture_is_seen_as_it_should_be(string what, Func<SceneObject, Graphic> build, string seen)
    {
        var game = new HeadlessHost();
        build(game.Scene.Root.Child("Box").Center(60, 60)).Center(60, 60);
        game.Run(seconds: 1);

        using var picture = game.Picture();

        // The box spans 330 to 390 around the middle at 360, so the samples at 325 and 395 lie 5
        // outside it, where an outline of 8 still reaches. The blue third spans 350 to 370 and is
        // hit at 355 and 365.
        var row = Enumerable.Range(0, 8).Select(i => picture.GetPixel(325 + 10 * i, 800));
        Assert.Equal((what, seen), (what, string.Concat(row.Select(color => color.Red > 128 ? 'r' : color.Blue > 128 ? 'b' : color.Green > 128 ? 'g' : '.'))));
    }

    /// Red, with a blue square in the middle.
    sealed record Frame : StaticSprite
    {
        public override Vector2? OwnSize => new(30);

        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(0, 0, size.X, size.Y, paint);
            paint.Color = SKColors.Blue;
            canvas.DrawRect(size.X / 3, size.Y / 3, size.X / 3, size.Y / 3, paint);
        }
    }
}
