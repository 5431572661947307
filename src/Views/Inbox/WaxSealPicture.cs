/*
 * Draws a wax seal as two halves that break apart. Build lays both halves over each other and
 * gives each an animation that moves and turns it outward. Each half draws the whole seal but
 * clips it to its side of the same jagged line, so they look like one piece until they move.
 */
using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using SkiaSharp;

namespace Game.Inbox;

/// Half of a broken wax seal.
sealed record WaxSealPicture(bool IsLeft) : StaticSprite
{
    /// <summary>
    /// The halves rest for 0.3 seconds and then move for 0.35, so the clip lasts 0.65 seconds.
    /// </summary>
    const float Size = 104, Wait = .3f, Seconds = .35f;

    /// Creates a wax seal at the upper edge of an inbox message. It breaks when the message is opened.
    public static void Build(ISceneElement parent)
    {
        var seal = parent.Child("Seal").Top(Size, Size, y: -46);
        foreach (var isLeft in new[] { true, false })
        {
            var (half, direction) = (seal.Paint(new WaxSealPicture(isLeft)).Fill().Object, isLeft ? -1 : 1);
            // Direction mirrors the motion: the left half ends at (-15, -5) with a rotation of 14,
            // the right half at (15, -5) with -14. Unscaled time keeps it running if game time is
            // slowed or stopped.
            half.Add(new Animator { IsUnscaled = true }).State("Break", new Clip(Wait + Seconds)
                .Track(x => half.Position = new Vector2(direction * x, -x / 3), (0, 0), (Wait, 0), (Wait + Seconds, 15))
                .Track(turn => half.Rotation = -direction * turn, (0, 0), (Wait, 0), (Wait + Seconds, 14)));
        }
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var (middle, radius) = (size / 2, size.X * .44f);
        using var half = new SKPathBuilder();
        var side = IsLeft ? 0 : size.X;
        half.MoveTo(side, 0);
        // Both halves use these points, given as fractions of the size, so their edges match. Only
        // the outer side differs.
        foreach (var (x, y) in new[] { (.54f, 0f), (.44f, .22f), (.57f, .4f), (.43f, .6f), (.56f, .8f), (.47f, 1f) }) half.LineTo(x * size.X, y * size.Y);
        half.LineTo(side, size.Y);
        half.Close();
        using var clip = half.Detach();
        canvas.Save();
        canvas.ClipPath(clip, antialias: true);
        using var paint = new SKPaint { IsAntialias = true };
        // All dark circles are drawn before the red ones. In a single loop, a dark circle would
        // cover part of its red neighbor. What stays visible is a rim of 0.42 - 0.36 = 0.06 of the
        // radius, about 2.7 units at size 104.
        for (var drop = 0; drop < 9; drop++)
        {
            var (sin, cos) = MathF.SinCos(drop * MathF.Tau / 9);
            paint.Color = RgbColor.Ink;
            canvas.DrawCircle(middle.X + cos * radius * .72f, middle.Y + sin * radius * .72f, radius * .42f, paint);
        }
        for (var drop = 0; drop < 9; drop++)
        {
            var (sin, cos) = MathF.SinCos(drop * MathF.Tau / 9);
            paint.Color = new(0xD8, 0x2F, 0x45);
            canvas.DrawCircle(middle.X + cos * radius * .72f, middle.Y + sin * radius * .72f, radius * .36f, paint);
        }
        // Still uses the red of the last loop and fills the middle between the drops.
        canvas.DrawCircle(middle.X, middle.Y, radius * .8f, paint);
        paint.Color = new(0xA8, 0x1C, 0x38);
        canvas.DrawCircle(middle.X, middle.Y, radius * .62f, paint);
        paint.Color = new(0xF2, 0x5C, 0x66);
        canvas.DrawCircle(middle.X, middle.Y + 2, radius * .54f, paint);
        canvas.Restore();
    }
}
