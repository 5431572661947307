using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Who looks out of a HeroCellFrame of the same size: head and shoulders of a hero, the whole of a creature or a shadow.
sealed record HeroCellPortrait(string Name, HeroCellPortrait.Shade Look, bool HasFoot) : DeferredWidgetSprite
{
    public enum Shade { Bright, Away, Shadow }

    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var inside = SKRect.Inflate(SKRect.Create(size), -HeroCellFrame.Border, -HeroCellFrame.Border);
        var view =
            HasFoot ? new RoundedBox(inside with { Bottom = inside.Bottom - size.Width * HeroCellFrame.FootShare }, new CornerRadii(18, 18, 0, 0))
                : new(inside, 18);
        var filter = Look switch { Shade.Away => Filters.Away, Shade.Shadow => Filters.Shadow, _ => null };
        if (Look == Shade.Shadow) pen.WholeFigure(Name, view, filter);
        else pen.Portrait(Name, view, filter);
    }
}
