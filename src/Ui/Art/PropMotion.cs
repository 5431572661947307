using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Art;

/// Draws the moving parts of an object, such as its flags, over its picture, which leaves them out. Belongs to the same object as that.
public sealed class PropMotion : Graphic
{
    internal const int Frames = 14;
    const float Seconds = 1.1f, WindSpeed = 260, Near = 1.1f, Finer = 2;
    readonly Graphic picture;
    readonly float zoom;
    readonly (SKRect Area, Frame[] Frames)[] parts;

    /// The resolution of the frames. Higher when the object was last drawn enlarged.
    float fineness = 1;

    public PropMotion(Graphic picture, string prop, float zoom, IReadOnlyDictionary<string, RgbColor>? tones)
    {
        (this.picture, this.zoom) = (picture, zoom);
        parts = [.. DrawingLibrary.Prop(prop).MovingAreas()
            .Select(area => (area, Enumerable.Range(0, Frames).Select(number => new Frame(prop, tones, area, number)).ToArray()))];
    }

    protected override bool AppliesEffectPaint => true;

    public static bool IsNeededFor(string prop) => DrawingLibrary.Prop(prop).MovingAreas().Any();

    /// The number of the frame that is shown now at this position. Neighbours move one after another, as in the wind.
    internal static int FrameAt(double time, float x)
    {
        var moment = time / Seconds - x / WindSpeed;
        return (int)((moment - Math.Floor(moment)) * Frames);
    }

    public override void Prepare(Vector2 size)
    {
        foreach (var (area, frames) in parts) Pictures.Prepare(NowOf(area, frames), SizeOf(area));
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        (Tint, Material) = (picture.Tint, picture.Material);
        canvas.Translate(size.X / 2, size.Y);
        canvas.Scale(zoom);
        fineness = canvas.TotalMatrix.ScaleY > Near * Pictures.Density ? Finer : 1;
        foreach (var (area, frames) in parts)
        {
            if (canvas.QuickReject(area)) continue;
            canvas.Save();
            canvas.Translate(area.Left, area.Top);
            canvas.Scale(1 / fineness);
            Pictures.Draw(canvas, NowOf(area, frames), SizeOf(area), EffectPaint);
            canvas.Restore();
        }
    }

    Frame NowOf(SKRect area, Frame[] frames) => frames[FrameAt(Loop.UnscaledTime, zoom * area.Left)];
    Vector2 SizeOf(SKRect area) => new Vector2(area.Width, area.Height) * fineness;

    sealed record Frame(string Prop, IReadOnlyDictionary<string, RgbColor>? Tones, SKRect Area, int Number) : StaticSprite
    {
        public override float Margin => 0;

        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            canvas.Scale(size.X / Area.Width);
            canvas.Translate(-Area.Left, -Area.Top);
            DrawingLibrary.Prop(Prop).Recolored(Tones).At(Number / (float)Frames).DrawArea(canvas, Area);
        }
    }
}
