using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Engine.Drawing;

/// A picture that does not move. As a record it equals any other with the same values: both share one drawing.
public abstract record StaticSprite
{
    /// How far the drawing reaches beyond its rectangle.
    public virtual float Margin => 2;

    /// The size in which it was made; without one it suits any.
    public virtual Vector2? OwnSize => null;

    /// Takes so long to draw that a window's frame doesn't wait for it: it is seen as soon as it is ready.
    public virtual bool LoadsAsynchronously => false;

    /// Leaves nothing of what lies below; such a picture is copied faster.
    public virtual bool IsOpaque => false;

    /// How far from its sides all columns begin to be alike, as in a wide frame. Of those only a few are kept, and stretched.
    public virtual float? Ends => null;

    /// Where a picture runs from edge to edge of the window, each of its wings beside the column is so wide.
    public static float Wing(float width) => Math.Max(0, (width - Stage.MostWidth) / 2);

    /// Draws into a rectangle whose upper left corner is the origin; here y grows downwards.
    public abstract void Draw(SKCanvas canvas, Vector2 size);

    /// Where a picture is missing its text says which: only what it was made of.
    protected virtual bool PrintMembers(StringBuilder text) => false;
}
