using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// The background of the banner that announces whose turn it is, in the colour of a team.
sealed record TurnBannerBackground(RgbColor Tone) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        var cloth = painter.Frame(new(size, 0), Gradient.Face(Tone));
        painter.Edge(cloth, 8, Tone.Light(.6));
        painter.Edge(cloth, -10, Tone.Dark(.25));
    }
}
