/*
 * Draws a shadow, then the framed bubble, then a triangular tail over its border. Points places
 * the tail on the side given by Tail, and Draw fills and outlines it like the bubble.
 */
using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A speech bubble. At is the position of the tail on its side, between 0 and 1.
sealed record SpeechBubbleBackground(RgbColor Tone, Side Tail, float At) : WidgetSprite
{
    /// <summary>
    /// Has to leave room for the tail, whose tip is 42 outside the box and whose outline adds
    /// another 3.
    /// </summary>
    protected override float Reach => 52;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var box = new RoundedRect(size, 44);
        painter.Fill(box.Lower(10), new SKColor(26, 14, 44, 89));
        var interior = painter.Frame(box, Tone);
        painter.Edge(interior, -8, Tone.Dark(.1));
        using var tail = new SKPathBuilder();
        tail.AddPoly(Points(size), Tail == Side.Down);
        using var sides = tail.Detach();
        painter.Fill(sides, Tone);
        painter.Line(sides, 6, RgbColor.Ink);
        painter.Fill(interior.Inset(1), Tone);
    }

    /// The corners of the speech bubble's tail: start, tip and end.
    SKPoint[] Points(SKSize size)
    {
        // The tail's base is 3 inside the box, in the middle of the border that is 6 wide.
        const float foot = 3, length = 42;
        // Only the value along the tail's side is used. For a width of 400 and At = .25, x is 100,
        // so a lower tail has its base from 70 to 130 and its tip at 84.
        var (x, y) = (size.Width * At, size.Height * At);
        return Tail switch
        {
            Side.Left => [new(foot, y - 26), new(-length, y - 12), new(foot, y + 26)],
            Side.Right => [new(size.Width - foot, y - 26), new(size.Width + length, y - 12), new(size.Width - foot, y + 26)],
            Side.Up => [new(x - 30, foot), new(x + 16, -length), new(x + 30, foot)],
            _ => [new(x - 30, size.Height - foot), new(x - 16, size.Height + length), new(x + 30, size.Height - foot)],
        };
    }
}
