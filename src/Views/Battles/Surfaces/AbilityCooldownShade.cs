using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// Over an ability that has to wait.
sealed record AbilityCooldownShade(bool IsRound) : WidgetSprite
{
    protected override void Draw(SurfacePainter pen, SKSize size) => pen.Fill(AbilityButtonBackground.Shape(size, IsRound), Tone.Ink.Alpha(.5));
}
