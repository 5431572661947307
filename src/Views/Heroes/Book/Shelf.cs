/*
 * Paints a wooden shelf from back to front: the outer frame, the dark inside, the gaps between its
 * planks, and finally the board at the bottom. The order matters because each layer covers part of
 * the earlier ones.
 */
using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Heroes.Book;

/// The background of a shelf in the book of heroes, which contains the factions of one group.
sealed record Shelf : WidgetSprite
{
    const float Board = 68, Post = 26, Plank = 140;
    static readonly RgbColor wood = 0xB9783F;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var inside = SKRect.Create(Post, 0, size.Width - 2 * Post, size.Height - Board / 2);
        painter.Frame(new RoundedRect(SKRect.Create(4, -6, size.Width - 8, size.Height), 0), wood.Dark(.15));
        painter.Frame(new RoundedRect(inside with { Top = -6 }, 0), Gradient.Down(0x341C26, 0x6A3F30), border: 5);
        // Stops half a plank before the right post, so that no narrow strip is left. With a width
        // of 600 the inside spans 26 to 574, and gaps are drawn at 166, 306 and 446, but not at
        // 586.
        for (var x = inside.Left + Plank; x < inside.Right - Plank / 2; x += Plank)
            painter.Fill(new RoundedRect(SKRect.Create(x, 0, 4, inside.Height), 0), RgbColor.Ink.Alpha(.3));
        var board = painter.Frame(new RoundedRect(SKRect.Create(0, size.Height - Board, size.Width, Board), 14), Gradient.Down(wood.Light(.2), wood.Dark(.12)));
        painter.Edge(board, 6, wood.Light(.45));
    }
}
