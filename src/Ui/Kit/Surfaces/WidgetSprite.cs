using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A still picture of the kit. It alone is drawn in the units of the look's pictures, which are 1080 wide.
public abstract record WidgetSprite : StaticSprite
{
    protected const float StageUnits = 2 / 3f;

    public sealed override float Margin => Reach * StageUnits;

    /// How far the drawing reaches beyond its rectangle.
    protected virtual float Reach => 3;

    public sealed override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale(StageUnits);
        using var surfacePainter = new SurfacePainter(canvas);
        Draw(surfacePainter, new(size.X / StageUnits, size.Y / StageUnits));
    }

    protected abstract void Draw(SurfacePainter pen, SKSize size);

    /// The same in the units of the picture.
    protected static float Wing(SKSize size) => Wing(size.Width * StageUnits) / StageUnits;
}
