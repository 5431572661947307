using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Stages.AfterBattle;

/// A character's head and shoulders without a frame.
sealed record UnframedPortraitPicture(string Figure) : AsyncWidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Portrait(Figure, new RoundedRect(size, 30));
}
