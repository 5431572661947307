/*
 * Fits a sticker into a wider area by deriving its width from the full height and leaving the
 * drawing to StickerPicture.
 */
using System.Numerics;
using Engine.Drawing;
using Game.Stickers;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A sticker where any icon would fit.
sealed record StickerInSquare(StickerArt Art, int Stars) : Still
{
    public override float Margin => Card.Margin;
    public override bool MayComeLate => true;

    StickerPicture Card => new(Art, Stars);

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        var width = size.Y / CardWords.StickerShape;
        // Shares the spare width equally: a card 150 wide in an area of 200 moves right by 25.
        canvas.Translate((size.X - width) / 2, 0);
        Card.Draw(canvas, size with { X = width });
    }
}
