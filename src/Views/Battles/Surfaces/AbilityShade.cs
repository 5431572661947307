using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// Over an ability that has to wait.
sealed record AbilityShade(bool IsRound) : Surface
{
    protected override void Draw(Pen pen, SKSize size) => pen.Fill(AbilityFace.Shape(size, IsRound), Tone.Ink.Alpha(.5));
}
