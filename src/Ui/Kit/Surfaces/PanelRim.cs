using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// Lies inside the frame of a scenery and sets it apart from its neighbours.
sealed record PanelRim(Tone Tone) : Surface
{
    protected override void Draw(Pen pen, SKSize size) => pen.Edge(new RoundBox(size, 54).Inset(7), 0, Tone, shrink: 8);
}
