using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The placeholder for a sticker that the player doesn't own yet. Only its stars are visible.
public sealed record MissingStickerPicture(int Stars) : WidgetSprite
{
    protected override float Reach => 30;

    protected override void Draw(SurfacePainter painter, SKSize size) => StickerPicture.DrawCard(painter, size, 0x5B4888, Stars, 0x2A1B42);
}
