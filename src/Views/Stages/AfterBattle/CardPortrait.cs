using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Stages.AfterBattle;

/// A character's head and shoulders without a frame.
sealed record CardPortrait(string Figure) : DeferredWidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size) => pen.Portrait(Figure, new RoundedBox(size, 30));
}
