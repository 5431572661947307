/*
 * Samples the river's path once, at even distances, and then moves glints along these points by
 * the clock alone, so no glint has a state of its own. They are Gap apart and fade at both ends of
 * the way, which hides where they appear and vanish.
 */
using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Art.Landscapes;

/// The glints that drift along a river whose picture leaves them out.
sealed class RiverGlints : Graphic
{
    const float Step = 8, Gap = 78, Speed = 13, FadeLength = 60, ShimmerSeconds = 2.3f;
    static readonly GlintPicture glint = new();
    static readonly Vector2 size = new(31, 4);
    readonly SKPaint paint = new();
    readonly (SKPoint Place, float Degrees)[] way;

    public RiverGlints(River river)
    {
        using var path = river.GlintPath.Path();
        using var measure = new SKPathMeasure(path);
        // A path of 100 gives 13 points and a Length of 96. As glints stay below Length, the point
        // after theirs exists.
        way = new (SKPoint, float)[(int)(measure.Length / Step) + 1];
        for (var i = 0; i < way.Length; i++)
            if (measure.GetPositionAndTangent(i * Step, out var place, out var tangent))
                way[i] = (place, float.RadiansToDegrees(MathF.Atan2(tangent.Y, tangent.X)));
    }

    float Length => (way.Length - 1) * Step;

    /// <summary>
    /// The parameter hides the static field, hence the qualified name for the glint's own size.
    /// </summary>
    public override void Prepare(Vector2 size) => Pictures.Prepare(glint, RiverGlints.size);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var (seen, turn) = (SKRect.Inflate(canvas.LocalClipBounds, Gap, Gap), (float)(Loop.UnscaledTime / ShimmerSeconds % 1 * Math.Tau));
        // After 78 / 13 = 6 seconds, each glint is where the next one was, so the wrap is
        // invisible.
        for (var at = (float)(Speed * Loop.UnscaledTime % Gap); at < Length; at += Gap)
        {
            var (place, degrees) = way[(int)(at / Step)];
            if (!seen.Contains(place)) continue;
            var next = way[(int)(at / Step) + 1].Place;
            var share = at / Step % 1;
            var shimmer = .7f + .3f * MathF.Sin(turn + place.X * .02f);
            // Shimmer is between .4 and 1 and the fade between 0 and 1, so the product fits a
            // byte.
            paint.Color = SKColors.White.WithAlpha((byte)(255 * shimmer * Math.Clamp(Math.Min(at, Length - at) / FadeLength, 0, 1)));
            canvas.Save();
            canvas.Translate(float.Lerp(place.X, next.X, share), float.Lerp(place.Y, next.Y, share));
            canvas.RotateDegrees(degrees);
            canvas.Translate(RiverGlints.size.X / -2, RiverGlints.size.Y / -2);
            Pictures.Draw(canvas, glint, RiverGlints.size, paint);
            canvas.Restore();
        }
    }

    protected override void OnDestroy() => paint.Dispose();

    sealed record GlintPicture : StaticSprite
    {
        public override void Draw(SKCanvas canvas, Vector2 size)
            => canvas.Fill(VectorPath.Box(0, 0, size.X, size.Y, size.Y / 2), RgbColor.White);
    }
}
