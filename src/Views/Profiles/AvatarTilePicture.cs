using Game.Kit;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Profiles;

/// An avatar in the dialog in which the player selects his own.
sealed record AvatarTilePicture(string Name) : AsyncWidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var interior = painter.Frame(new(size, 30), Gradient.Down(Palette.Blue.Light(.5), Palette.Blue));
        painter.Portrait(Name, interior.Inset(2));
    }
}
