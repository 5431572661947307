using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Stages.AfterBattle;

/// Head and shoulders without a frame, for the light ground of a card.
sealed record CardPortrait(string Figure) : DeferredWidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size) => pen.Portrait(Figure, new RoundedBox(size, 30));
}
