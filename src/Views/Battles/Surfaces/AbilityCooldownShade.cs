using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// The shade over an ability during its cooldown.
sealed record AbilityCooldownShade(bool IsRound) : WidgetSprite
{
    protected override void Draw(SurfacePainter painter, SKSize size) => painter.Fill(AbilityButtonBackground.Shape(size, IsRound), RgbColor.Ink.Alpha(.5));
}
