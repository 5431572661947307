using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Stages.AfterBattle;

/// Head and shoulders without a frame, for the light ground of a card.
sealed record CardPortrait(string Figure) : Likeness
{
    protected override void Draw(Pen pen, SKSize size) => pen.Portrait(Figure, new RoundBox(size, 30));
}
