using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The shard of a hero or dragon, with a picture of the character.
sealed record ShardPicture(string Name) : AsyncWidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var (view, shard, isHero) = (new RoundedRect(size, size.Width * .2f), size.Width * .5f, Cast.Heroes.ContainsKey(Name));
        if (isHero) painter.Portrait(Name, view);
        else painter.WholeFigure(Name, view, scale: .85f);           // smaller, so that wings and horns aren't cropped
        painter.Icon(isHero ? "hero-shard" : "dragon-shard", size.Width - shard / 2, size.Height - shard / 2, shard);
    }
}
