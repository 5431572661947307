using System.Numerics;
using Game.Art;

namespace Game.Summons;

public static class SummonColors
{
    /// The summon's own colour: of its panel, its clock and its bubbles.
    public static Tone Tone(this SummonConfigData summon)
    {
        var bytes = Vector4.Clamp(summon.outlineShadowAndTimerTint, Vector4.Zero, Vector4.One) * 255;
        return (int)bytes.X << 16 | (int)bytes.Y << 8 | (int)bytes.Z;
    }
}
