using Game.Art;
using SkiaSharp;

namespace Game.Kit.Surfaces;

/// The round background of a reward on a progress track. Green if the player has reached the reward, otherwise purple.
sealed record RewardTrackDisc(bool IsReached) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size)
    {
        RgbColor rgbColor = IsReached ? 0x55B43A : 0x7A5FC0;
        var disc = painter.Frame(new(size, size.Height / 2), Gradient.Down(IsReached ? 0xB8F08A : 0xC8B4F0, rgbColor));
        painter.Edge(disc, 5, SKColors.White.WithAlpha(102));
    }
}
