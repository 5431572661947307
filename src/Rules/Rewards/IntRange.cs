using Infrastructure.Chance;
using MemoryPack;

namespace Game.Rewards;

/// A range of integers. Both ends are inclusive.
[MemoryPackable(GenerateType.VersionTolerant)]
public sealed partial class IntRange(int min, int max) : IEquatable<IntRange>
{
    [MemoryPackOrder(0), MemoryPackInclude] int m_Min = min;
    [MemoryPackOrder(1), MemoryPackInclude] int m_Max = max;

    [MemoryPackConstructor]
    public IntRange() : this(0, 0) { }

    public IntRange(int value) : this(value, value) { }

    [MemoryPackIgnore] public int Min { get => m_Min; init => m_Min = value; }
    [MemoryPackIgnore] public int Max { get => m_Max; init => m_Max = value; }
    [MemoryPackIgnore] public float Average => (m_Min + m_Max) * 0.5f;

    /// A random value of the range. Here the maximum is exclusive.
    public int Random() => m_Max > m_Min ? m_Min + GameRandom.Next(m_Max - m_Min) : m_Min;

    public bool InRange(int value) => value >= m_Min && value <= m_Max;

    public bool IsRangeCovered(IntRange range) => InRange(range.m_Min) && InRange(range.m_Max);

    /// True if the ranges cover the whole range without gaps. Here the maximums are exclusive.
    public static bool IsRangeCovered(IEnumerable<IntRange> ranges, IntRange wholeRange)
    {
        var covered = wholeRange.m_Min;
        foreach (var range in ranges.OrderBy(r => r.m_Min))
        {
            if (range.m_Min > covered)
                break;
            covered = Math.Max(covered, range.m_Max);
        }
        return covered >= wholeRange.m_Max;
    }

    public bool Equals(IntRange? other) => other != null && m_Min == other.m_Min && m_Max == other.m_Max;
    public override bool Equals(object? other) => Equals(other as IntRange);
    public override int GetHashCode() => m_Min * 397 ^ m_Max;
    public override string ToString() => $"{m_Min}-{m_Max}";
}
