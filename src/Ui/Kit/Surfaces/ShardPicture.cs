using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A part of somebody who can be called, or hatched, when there are enough of them.
sealed record ShardPicture(string Name) : Likeness
{
    protected override void Draw(Pen pen, SKSize size)
    {
        pen.Portrait(Name, new RoundBox(size, size.Width * .2f));
        var shard = size.Width * .5f;
        pen.Icon(Cast.Heroes.ContainsKey(Name) ? "hero-shard" : "dragon-shard", size.Width - shard / 2, size.Height - shard / 2, shard);
    }
}
