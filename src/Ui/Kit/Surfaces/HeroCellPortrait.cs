using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The portrait inside a HeroCellFrame of the same size. Heroes are cropped to head and shoulders, other creatures are shown completely. With HasFoot, the
/// area for the stars at the lower edge stays free.
sealed record HeroCellPortrait(string Name, HeroCellPortrait.Shade Look, bool HasFoot) : AsyncWidgetSprite
{
    public enum Shade { Bright, Away, Shadow }

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var inside = SKRect.Inflate(SKRect.Create(size), -HeroCellFrame.Border, -HeroCellFrame.Border);
        var view = HasFoot
            ? new RoundedRect(inside with { Bottom = inside.Bottom - size.Width * HeroCellFrame.FootShare }, new CornerRadii(18, 18, 0, 0))
            : new(inside, 18);
        var filter = Look switch { Shade.Away => Filters.Disabled, Shade.Shadow => Filters.Shadow, _ => null };
        if (Look == Shade.Shadow) painter.WholeFigure(Name, view, filter);
        else painter.Portrait(Name, view, filter);
    }
}
