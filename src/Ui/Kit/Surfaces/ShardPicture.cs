using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A part of somebody who can be called, or hatched, when there are enough of them.
sealed record ShardPicture(string Name) : DeferredWidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var (view, shard, isHero) = (new RoundedBox(size, size.Width * .2f), size.Width * .5f, Cast.Heroes.ContainsKey(Name));
        if (isHero) pen.Portrait(Name, view);
        else pen.WholeFigure(Name, view, scale: .85f);           // wings, tail and horns stay within an edge that nobody sees
        pen.Icon(isHero ? "hero-shard" : "dragon-shard", size.Width - shard / 2, size.Height - shard / 2, shard);
    }
}
