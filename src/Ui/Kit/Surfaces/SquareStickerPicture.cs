using System.Numerics;
using Engine.Drawing;
using Game.Stickers;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A sticker that is centred in a square, for places where other rewards have an icon.
sealed record SquareStickerPicture(StickerArtConfig Art, int Stars) : StaticSprite
{
    public override float Margin => Card.Margin;
    public override bool LoadsAsynchronously => true;

    StickerPicture Card => new(Art, Stars);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var width = size.Y / CardPanelElements.StickerShape;
        canvas.Translate((size.X - width) / 2, 0);
        Card.Draw(canvas, size with { X = width });
    }
}
