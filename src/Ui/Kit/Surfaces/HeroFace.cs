using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Who looks out of a HeroGround of the same size: head and shoulders of a hero, the whole of a creature or a shadow.
sealed record HeroFace(string Name, HeroFace.Shade Look, bool HasFoot) : Likeness
{
    public enum Shade { Bright, Away, Shadow }

    protected override void Draw(Pen pen, SKSize size)
    {
        var inside = SKRect.Inflate(SKRect.Create(size), -HeroGround.Border, -HeroGround.Border);
        var view =
            HasFoot ? new RoundBox(inside with { Bottom = inside.Bottom - size.Width * HeroGround.FootShare }, new Corners(18, 18, 0, 0)) : new(inside, 18);
        var filter = Look switch { Shade.Away => Filters.Away, Shade.Shadow => Filters.Shadow, _ => null };
        if (Look == Shade.Shadow) pen.WholeFigure(Name, view, filter);
        else pen.Portrait(Name, view, filter);
    }
}
