using Game.Art;
using Game.Kit.Surfaces;
using SkiaSharp;

namespace Game.Battles.Surfaces;

/// A hollow in the panel of a battle.
sealed record InfoPlate : Surface
{
    public static readonly Tone Dark = 0x23163B;

    protected override void Draw(Pen pen, SKSize size) => pen.Fill(new RoundBox(size, 24), Dark);
}
