using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A round portrait. Used for players, while heroes have square ones.
sealed record RoundPortrait(string Name, RgbColor Tone) : AsyncWidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var disc = painter.Frame(new(size, size.Height / 2), Gradient.Down(Tone.Light(.5), Tone));
        painter.Edge(disc, 0, Tone.Light(.4), shrink: 7);
        painter.Portrait(Name, disc.Inset(6));
    }
}
