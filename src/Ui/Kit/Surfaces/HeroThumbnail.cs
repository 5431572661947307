using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A small image of a hero that only shows his face, rarity and class.
sealed record HeroThumbnail(string Name) : AsyncWidgetSprite
{
    protected override float Reach => 10;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var hero = Cast.Heroes[Name];
        var rarity = Palette.Rarity(hero.Rarity);
        var interior = painter.Frame(new(size, size.Width * .24f), Gradient.Down(rarity.Light(.46), rarity));
        painter.Portrait(Name, interior.Inset(4));
        painter.Gems(hero.Rarity, size);
        painter.Icon(hero.Class, 12, 12, size.Width * .37f);
    }
}
