/*
 * Packs the set into two numbers, Low for the tiles 0 to 63 and High for 64 to 127, so that whole
 * sets are combined with a few bit operations. Sets are immutable, and each operator returns a new
 * one.
 */
using System.Numerics;

namespace Game.Battles.Map;

/// A set of tiles of a wave's area, as a bit mask of their numbers from 0 to 127.
public readonly record struct TileSet(ulong Low, ulong High)
{
    public const int Capacity = 128;

    /// <summary>
    /// Tile 70 becomes bit 6 of High, as the subtraction comes before the shift.
    /// </summary>
    public static TileSet Of(int tile) => tile < 64 ? new(1UL << tile, 0) : new(0, 1UL << tile - 64);

    public bool IsEmpty => (Low | High) == 0;
    public int Count => BitOperations.PopCount(Low) + BitOperations.PopCount(High);
    public bool Contains(int tile) => ((tile < 64 ? Low : High) >> (tile & 63) & 1) != 0;
    public bool Overlaps(TileSet other) => ((Low & other.Low) | (High & other.High)) != 0;

    public static TileSet operator |(TileSet a, TileSet b) => new(a.Low | b.Low, a.High | b.High);
    public static TileSet operator &(TileSet a, TileSet b) => new(a.Low & b.Low, a.High & b.High);
    /// <summary>
    /// Sets all other bits, even for numbers that the area may not use, so intersect the result
    /// with a set of real tiles.
    /// </summary>
    public static TileSet operator ~(TileSet a) => new(~a.Low, ~a.High);

    /// Increases all tile numbers by a value below 64.
    public static TileSet operator <<(TileSet a, int by) => new(a.Low << by, a.High << by | a.Low >> 1 >> 63 - by);
    /// <summary>
    /// Shifts in two steps because C# takes shift counts modulo 64. For 0, a single shift by 64
    /// would change nothing and mix High into Low.
    /// </summary>
    public static TileSet operator >>(TileSet a, int by) => new(a.Low >> by | a.High << 1 << 63 - by, a.High >> by);

    public Enumerator GetEnumerator() => new(this);

    /// Enumerates the tiles by ascending number.
    public struct Enumerator(TileSet remaining)
    {
        ulong low = remaining.Low, high = remaining.High;

        public int Current { get; private set; }

        public bool MoveNext()
        {
            if (low != 0)
            {
                Current = BitOperations.TrailingZeroCount(low);
                // Removes the lowest bit: 1100 becomes 1000.
                low &= low - 1;
                return true;
            }
            if (high == 0) return false;
            Current = 64 + BitOperations.TrailingZeroCount(high);
            high &= high - 1;
            return true;
        }
    }
}
