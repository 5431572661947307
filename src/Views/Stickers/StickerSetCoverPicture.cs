using Game.Kit;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Stickers;

/// The cover of a sticker set, with room for its progress. Golden if the set is complete.
sealed record StickerSetCoverPicture(StickerArtConfig Art, bool IsFull) : AsyncWidgetSprite
{
    protected override float Reach => 20;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var card = new RoundedRect(size, 34);
        painter.Fill(card.Lower(12), new SKColor(18, 8, 42, 110));
        var frame = painter.Frame(card, IsFull ? Gradient.Down(0xFFD75E, 0xFF9F2A) : Gradient.Down(0x7C5FB6, 0x46346E));
        painter.Edge(frame, 6, SKColors.White.WithAlpha(110));
        StickerPicture.DrawScene(painter, painter.Frame(new(new SKRect(17, 17, size.Width - 17, size.Height - 84), 24), Palette.Night), Art, head: 34);
    }
}
