using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A round portrait. Used for players, while heroes have square ones.
sealed record RoundPortrait(string Name, RgbColor Tone) : AsyncWidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var disc = pen.Frame(new(size, size.Height / 2), Gradient.Down(Tone.Light(.5), Tone));
        pen.Edge(disc, 0, Tone.Light(.4), shrink: 7);
        pen.Portrait(Name, disc.Inset(6));
    }
}
