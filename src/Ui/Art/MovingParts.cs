using System.Numerics;
using Engine.Drawing;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Art;

/// The moving parts of objects, such as flags and flames. They are drawn over a picture without them, as small pictures that are shown one after another.
sealed class MovingParts(IEnumerable<PlacedProp> props)
{
    const float Seconds = 1.1f, WindSpeed = 260, MaxFineness = 2;

    readonly (PlacedProp Prop, SKRect Area, Frame[] Frames)[] parts =
    [
        .. from prop in props
           from area in DrawingLibrary.Prop(prop.Name).MovingAreas()
           select (prop, area, Enumerable.Range(0, Frame.Count).Select(number => new Frame(prop.Name, prop.Tones, area, number)).ToArray()),
    ];

    /// True if a part is within the visible area of a canvas that has been moved to the origin of the objects.
    public bool IsInSight(SKCanvas canvas)
    {
        foreach (var (prop, area, _) in parts)
            if (!canvas.QuickReject(prop.Place.MapRect(area))) return true;
        return false;
    }

    public void Draw(SKCanvas canvas, SpriteCache pictures, double time, SKPaint? paint)
    {
        foreach (var (prop, area, frames) in parts)
        {
            canvas.Save();
            canvas.Concat(prop.Place);
            if (!canvas.QuickReject(area))
            {
                // neighbours move one after another, as in the wind
                var moment = time / Seconds - (prop.X + prop.Zoom * area.Left) / WindSpeed;
                var fineness = Math.Clamp(MathF.Ceiling(canvas.TotalMatrix.ScaleY / pictures.Density * 4) / 4, 1 / MaxFineness, MaxFineness);
                canvas.Translate(area.Left, area.Top);
                canvas.Scale(1 / fineness);
                pictures.Draw(canvas, frames[(int)((moment - Math.Floor(moment)) * Frame.Count)], new Vector2(area.Width, area.Height) * fineness, paint);
            }
            canvas.Restore();
        }
    }

    sealed record Frame(string Prop, IReadOnlyDictionary<string, RgbColor>? Tones, SKRect Area, int Number) : StaticSprite
    {
        public const int Count = 14;

        public override float Margin => 0;

        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            canvas.Scale(size.X / Area.Width);
            canvas.Translate(-Area.Left, -Area.Top);
            DrawingLibrary.Prop(Prop).Recolored(Tones).DrawMoving(canvas, Area, Number / (float)Count);
        }
    }
}
