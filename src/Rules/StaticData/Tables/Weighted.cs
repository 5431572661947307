/*
 * Pairs a value with its selection weight, and finds the smallest and largest value in a list of
 * weighted numbers, even those with weight 0.
 */
using Infrastructure.Chance;
using MemoryPack;

namespace Game.StaticData.Tables;

/// A value with its weight for a random selection.
[MemoryPackable(GenerateType.VersionTolerant)]
public sealed partial record Weighted<T> : IWeighted
{
    [MemoryPackOrder(0)] public int Weight { get; set; }
    [MemoryPackOrder(1)] public T? Value { get; set; }
}

public static class WeightedListRangeExtensions
{
    /// <summary>
    /// Min and Max throw for an empty list of numbers, hence the (0, 0).
    /// </summary>
    public static (int, int) GetMinMax(this IReadOnlyList<Weighted<int>> list)
        => list.Count == 0 ? (0, 0) : (list.Min(entry => entry.Value), list.Max(entry => entry.Value));

    public static string ToRangeString(this IReadOnlyList<Weighted<int>> list) => list.GetMinMax().ToRangeString();
}
