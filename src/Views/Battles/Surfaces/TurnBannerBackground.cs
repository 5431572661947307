using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// The turn banner, in the colour of a team.
sealed record TurnBannerBackground(Tone Tone) : WidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size)
    {
        var cloth = pen.Frame(new(size, 0), Gradient.Face(Tone));
        pen.Edge(cloth, 8, Tone.Light(.6));
        pen.Edge(cloth, -10, Tone.Dark(.25));
    }
}
