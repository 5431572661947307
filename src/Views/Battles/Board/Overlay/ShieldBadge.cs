using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Board.Overlay;

/// A shield icon as the background for the number of a character's shields. It has a crack if IsBroken is true.
sealed record ShieldBadge(RgbColor Tone, bool IsBroken) : WidgetSprite
{
    const float DrawnSize = 24;
    static readonly VectorPath shield = VectorPath.Data("M0 -12C4 -9.5 7 -9 10.5 -9C11 1 8 8.5 0 12C-8 8.5 -11 1 -10.5 -9C-7 -9 -4 -9.5 0 -12Z");
    static readonly VectorPath crack = VectorPath.Data("M1 -11L-3 -3L3 1L-1 11");

    protected override float Reach => 6;

    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        painter.Canvas.Translate(size.Width / 2, size.Height / 2);
        painter.Canvas.Scale(size.Width / DrawnSize);
        painter.Canvas.Line(shield, 4.4f, RgbColor.Ink);
        painter.Canvas.Fill(shield, Tone.Light(.4), Tone.Dark(.08));
        if (IsBroken) painter.Canvas.Line(crack, 2.4f, RgbColor.Ink);
    }
}
