using System.Numerics;
using Engine.Drawing;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Art;

/// Draws the moving parts of an object whose picture leaves them out. Has the same size as that picture.
public sealed class PropMotion(string prop, float zoom, IReadOnlyDictionary<string, RgbColor>? tones) : Graphic
{
    readonly MovingParts parts = new([new PlacedProp(prop, X: 0, Y: 0, zoom, tones)]);

    protected override bool AppliesEffectPaint => true;

    public static bool IsNeededFor(string prop) => DrawingLibrary.Prop(prop).MovingAreas().Count > 0;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Translate(size.X / 2, size.Y);
        parts.Draw(canvas, Pictures, Loop.UnscaledTime, EffectPaint);
    }
}
