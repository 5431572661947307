/*
 * Paints a magic circle in one tone: a glow, several rings, a star and small discs on top. The
 * local functions Ring and At both measure in shares of the radius, which is half the width, so
 * the drawing scales with its size.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Summons.Reveal;

/// A circle of runes, seen from above. The caller must flatten it for the perspective.
sealed record RuneCirclePicture(RgbColor Tone) : WidgetSprite
{
    const int Signs = 8;

    protected override float Reach => 20;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (middle, radius) = (new SKPoint(size.Width / 2, size.Height / 2), size.Width / 2);
        using var glow = SKShader.CreateRadialGradient(middle, radius,
            [Tone.Alpha(.1), Tone.Alpha(.34), Tone.Alpha(0)], [.2f, .86f, 1], SKShaderTileMode.Clamp);
        painter.Fill(new RoundedRect(size, radius), glow);
        Ring(.94f, 12, Tone.Light(.25));
        Ring(.94f, 4, SKColors.White);
        Ring(.84f, 5, Tone.Light(.6), 3, 22);
        Ring(.7f, 7, Tone.Light(.3));
        using var builder = new SKPathBuilder();
        // Steps of 3 among 8 points visit 0, 3, 6, 1, 4, 7, 2 and 5 before closing, so a single
        // line forms the whole star.
        builder.AddPoly([.. Enumerable.Range(0, Signs).Select(i => At(i * 3, .7f))], true);
        using var star = builder.Detach();
        painter.Line(star, 6, Tone.Light(.4));
        for (var i = 0; i < Signs; i++)
        {
            // The discs reach from .75 to .89 of the radius and are drawn last, so they cover the
            // dashed ring at .84.
            var (place, mark) = (At(i, .82f), radius * .07f);
            using var disc = SurfacePainter.Oval(SKRect.Inflate(new(place.X, place.Y, place.X, place.Y), mark, mark));
            painter.Fill(disc, Tone.Dark(.3));
            painter.Line(disc, 6, Tone.Light(.6));
        }

        void Ring(float share, float width, SKColor color, params float[] dashes)
        {
            using var ring = SurfacePainter.Oval(SKRect.Inflate(new(middle.X, middle.Y, middle.X, middle.Y), radius * share, radius * share));
            painter.Line(ring, width, color, dashes);
        }

        // Sign 0 is at the top and the count runs clockwise, so sign 2 is at the right.
        SKPoint At(float sign, float share)
        {
            var (sin, cos) = MathF.SinCos(sign * MathF.Tau / Signs);
            return middle + new SKPoint(sin * radius * share, -cos * radius * share);
        }
    }
}
