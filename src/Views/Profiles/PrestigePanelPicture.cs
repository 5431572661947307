using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Profiles;

/// The background of the panel about prestige, with which a player begins again at level 1: an evening sky.
sealed record PrestigePanelPicture : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var interior = painter.Frame(new(size, 40), (RgbColor)0xC663B8);
        using var sky = SKShader.CreateLinearGradient(
            new(interior.Rect.Left, interior.Rect.Top), new(interior.Rect.Right, interior.Rect.Bottom),
            [(RgbColor)0x8A50D8, (RgbColor)0xC663B8, (RgbColor)0xFFA06A], [0, .55f, 1], SKShaderTileMode.Clamp);
        painter.Fill(interior, sky);
        painter.Edge(interior, 5, SKColors.White.WithAlpha(70));
    }
}
