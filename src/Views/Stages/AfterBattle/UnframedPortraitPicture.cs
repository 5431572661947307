using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Stages.AfterBattle;

/// A character's head and shoulders without a frame.
sealed record UnframedPortraitPicture(string Figure) : AsyncWidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size) => pen.Portrait(Figure, new RoundedRect(size, 30));
}
