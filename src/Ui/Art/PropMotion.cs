using System.Numerics;
using Engine.Drawing;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Art;

/// Draws the moving parts of an object over its picture, which leaves them out. Belongs to the same object as that.
public sealed class PropMotion(Graphic picture, string prop, float zoom, IReadOnlyDictionary<string, RgbColor>? tones) : Graphic
{
    readonly MovingParts parts = new([new PlacedProp(prop, X: 0, Y: 0, zoom, tones)]);

    protected override bool AppliesEffectPaint => true;

    public static bool IsNeededFor(string prop) => DrawingLibrary.Prop(prop).MovingAreas().Any();

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        (Tint, Material) = (picture.Tint, picture.Material);
        canvas.Translate(size.X / 2, size.Y);
        parts.Draw(canvas, Pictures, Loop.UnscaledTime, EffectPaint);
    }
}
