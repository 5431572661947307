/*
 * Draws random numbers between two bounds and tests values against them.
 */
using Infrastructure.Chance;

namespace Game.Rewards;

public sealed class FloatRange
{
    public float Min { get; init; }
    public float Max { get; init; }

    public float Random() => GameRandom.NextFloat(Min, Max);

    /// <summary>
    /// With Min 1 and Max 2, the value 2 passes only if maxInclusive is true.
    /// </summary>
    public bool InRange(float value, bool minInclusive, bool maxInclusive) =>
        (minInclusive ? value >= Min : value > Min) && (maxInclusive ? value <= Max : value < Max);
}
