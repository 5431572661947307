namespace Engine.Tiles;

/// A cell of a tile map: columns to the right, rows upwards, layers towards the player.
public readonly record struct Cell(int X, int Y, int Z = 0)
{
    public static implicit operator Cell((int X, int Y) place) => new(place.X, place.Y);

    /// A random generator that always gives the same numbers for this column and row. For varied tiles without a pattern.
    public Random GetRandomGenerator()
    {
        unchecked
        {
            var column = (ulong)(X * 32769L + 0xABCD1234);
            var hash = ((uint)(column >> 11) ^ (uint)Y ^ ((uint)column + 0x0987EFAB)) * 129;
            return new((int)((hash + 0x054343AC) ^ (hash * 2048 + 0x6097E800)));
        }
    }
}
