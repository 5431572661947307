using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Base class for images of user interface elements. They are drawn at a width of 1080 instead of 720 units, so all sizes in them are 1.5 times as large.
public abstract record WidgetSprite : StaticSprite
{
    protected const float StageUnits = 2 / 3f;

    public sealed override float Margin => Reach * StageUnits;

    /// The distance to which the drawing extends beyond its bounds.
    protected virtual float Reach => 3;

    public sealed override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.Scale(StageUnits);
        using var surfacePainter = new SurfacePainter(canvas);
        Draw(surfacePainter, new(size.X / StageUnits, size.Y / StageUnits));
    }

    protected abstract void Draw(SurfacePainter painter, SKSize size);

    /// For an image as wide as the window: the width of the areas left and right of the stage, in the enlarged units that Draw uses.
    protected static float Wing(SKSize size) => SideMargin(size.Width * StageUnits) / StageUnits;
}
