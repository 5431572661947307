using Game.Rewards;

namespace Game.Dungeons;

/// The energy cost of a battle for a range of dungeon levels, which are counted from 0.
public sealed record EnergyRange(IntRange levelRange, int energyCost);

public static class EnergyRangesExtensions
{
    public static int GetEnergyCost(this IReadOnlyList<EnergyRange> ranges, int level, int defaultValue = 0) =>
        ranges.FirstOrDefault(range => range.levelRange.InRange(level))?.energyCost ?? defaultValue;
}
