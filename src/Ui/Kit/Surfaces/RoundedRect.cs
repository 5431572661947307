/*
 * Describes a rectangle with its corner radii as an immutable value; each change returns a new
 * box, and ToOutline turns it into the Skia object that is drawn.
 */
using SkiaSharp;

namespace Game.Kit.Surfaces;

public readonly record struct RoundedRect(SKRect Rect, CornerRadii Corners)
{
    public RoundedRect(SKSize size, CornerRadii corners) : this(SKRect.Create(size), corners) { }

    /// <summary>
    /// Changes the corners together with the sides, so that nested borders stay parallel. A
    /// negative value enlarges the box.
    /// </summary>
    public RoundedRect Inset(float by) => new(SKRect.Inflate(Rect, -by, -by), Corners.Inset(by));

    public RoundedRect Lower(float by) => this with { Rect = SKRect.Create(Rect.Left, Rect.Top + by, Rect.Width, Rect.Height) };

    /// Returns the box without a strip at its lower edge.
    public RoundedRect Without(float strip) => this with { Rect = Rect with { Bottom = Rect.Bottom - strip } };

    /// <summary>
    /// Creates a new native object with each call, which the caller has to dispose.
    /// </summary>
    public SKRoundRect ToOutline()
    {
        var outline = new SKRoundRect();
        outline.SetRectRadii(Rect, [Both(Corners.UpperLeft), Both(Corners.UpperRight), Both(Corners.LowerRight), Both(Corners.LowerLeft)]);
        return outline;
    }

    static SKPoint Both(float radius) => new(radius, radius);
}
