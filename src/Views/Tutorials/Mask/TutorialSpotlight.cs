using System.Numerics;
using Engine.Drawing;
using Game.Art;
using SkiaSharp;

namespace Game.Tutorials.Mask;

/// A dark overlay with a bright area in an animated golden frame for the object to click, and further bright areas for explained ones.
public sealed class TutorialSpotlight : Graphic
{
    const float Darkness = .74f, Ring = 7, Border = 15, Corner = 22, SparksApart = 20, SparkSize = 5, SparksPerSecond = 1.2f;
    static readonly RgbColor night = 0x1C0E30, gold = 0xFFE27A, spark = 0xFFF2B8;

    readonly SKPaint fill = new() { IsAntialias = true };
    readonly SKPaint line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
    readonly SKRoundRect all = new(), place = new();
    SKPoint[] sparks = [];

    /// The area that the player has to click in the current step of a tutorial, relative to the screen's upper left corner. Null if there is none.
    public SKRect? Place { get; set; }

    /// Bright areas around objects that the tutorial explains, but that the player needn't click.
    public IReadOnlyList<SKRect> ExplainedAreas { get; set; } = [];

    /// The strength of the tutorial's dark overlay, from 0 for invisible to 1.
    public float Strength { get; set; }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Translate((size.X - this.StageSize.X) / 2, 0);         // the graphic is as wide as the window
        var window = SKRect.Inflate(SKRect.Create((this.StageSize.X - size.X) / 2, 0, size.X, size.Y), 1, 1);
        fill.Color = night.Alpha(Darkness * Strength);
        canvas.Save();
        foreach (var thing in ExplainedAreas)
        {
            place.SetRect(thing, Corner, Corner);
            canvas.ClipRoundRect(place, SKClipOperation.Difference, antialias: true);
        }
        if (Place is not { } target) canvas.DrawRect(window, fill);
        else
        {
            all.SetRect(SKRect.Union(window, SKRect.Inflate(target, 1, 1)));      // the area to click can be outside of the window
            Bend(place, target);
            canvas.DrawRoundRectDifference(all, place, fill);
        }
        canvas.Restore();
        if (Place is { } touched) DrawRing(canvas, touched);
    }

    protected override void OnDestroy()
    {
        foreach (var part in (IDisposable[])[fill, line, all, place]) part.Dispose();
    }

    static void Bend(SKRoundRect shape, SKRect rect) => shape.SetRect(rect, Math.Min(rect.Width, rect.Height) / 2, Math.Min(rect.Width, rect.Height) / 2);

    void DrawRing(SKCanvas canvas, SKRect target)
    {
        Stroke(canvas, Border, RgbColor.Ink);
        Stroke(canvas, Ring, gold);
        LaySparks(target, Loop.UnscaledTime);
        line.StrokeWidth = SparkSize;
        line.Color = spark.Alpha(Strength);
        canvas.Translate(target.MidX, target.MidY);
        canvas.DrawPoints(SKPointMode.Points, sparks, line);
    }

    void Stroke(SKCanvas canvas, float width, RgbColor color)
    {
        line.StrokeWidth = width;
        line.Color = color.Alpha(Strength);
        canvas.DrawRoundRect(place, line);
    }

    /// Places the sparks evenly around the frame of the object that the tutorial highlights, along two straight lines and two half circles.
    void LaySparks(SKRect target, double time)
    {
        var (width, height) = (target.Width + 2 * SparksApart, target.Height + 2 * SparksApart);
        var (radius, isWide) = (Math.Min(width, height) / 2, width > height);
        var straight = Math.Abs(width - height);
        var length = 2 * straight + 2 * MathF.PI * radius;
        var count = Math.Max(8, (int)(length / SparksApart));
        if (sparks.Length != count) sparks = new SKPoint[count];
        for (var i = 0; i < count; i++)
        {
            var distance = (float)((i + time * SparksPerSecond) % count / count) * length;
            var isBack = distance >= length / 2;
            if (isBack) distance -= length / 2;
            var along = distance < straight ? new Vector2(distance - straight / 2, -radius)
                : new Vector2(straight / 2, 0) + radius * Turn((distance - straight) / radius);
            if (isBack) along = -along;
            sparks[i] = isWide ? new(along.X, along.Y) : new(-along.Y, along.X);
        }

        static Vector2 Turn(float angle) => new(MathF.Sin(angle), -MathF.Cos(angle));
    }
}
