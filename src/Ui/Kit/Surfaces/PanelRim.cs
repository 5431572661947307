using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// A coloured line inside the frame of a panel with a landscape as its background, to highlight the panel.
sealed record PanelRim(RgbColor Tone) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Edge(new RoundedRect(size, 54).Inset(7), 0, Tone, shrink: 8);
}
