using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Profiles;

/// The background of the panel about prestige, with which a player begins again at level 1: an evening sky.
sealed record PrestigePanelPicture : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var room = painter.Frame(new(size, 40), (RgbColor)0xC663B8);
        using var sky = SKShader.CreateLinearGradient(
            new(room.Rect.Left, room.Rect.Top), new(room.Rect.Right, room.Rect.Bottom),
            [(RgbColor)0x8A50D8, (RgbColor)0xC663B8, (RgbColor)0xFFA06A], [0, .55f, 1], SKShaderTileMode.Clamp);
        painter.Fill(room, sky);
        painter.Edge(room, 5, SKColors.White.WithAlpha(70));
    }
}
