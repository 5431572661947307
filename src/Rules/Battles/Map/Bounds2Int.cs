namespace Game.Battles.Map;

/// A rectangle of tiles. The maximum values are exclusive.
public readonly record struct Bounds2Int(int xMin, int yMin, int xMax, int yMax)
{
    /// <summary>
    /// Sizes may be negative: corner 5,2 with size -3,4 covers X from 2 to 4 and Y from 2 to 5.
    /// </summary>
    public Bounds2Int(GridPosition corner, GridPosition size)
        : this(Math.Min(corner.X, corner.X + size.X), Math.Min(corner.Y, corner.Y + size.Y),
            Math.Max(corner.X, corner.X + size.X), Math.Max(corner.Y, corner.Y + size.Y))
    { }

    /// <summary>
    /// With an even width, this is the right one of the two middle columns for non-negative
    /// coordinates: 0 to 4 gives 2.
    /// </summary>
    public int xCenter => (xMin + xMax) / 2;
    public int Width => xMax - xMin;
    public int Height => yMax - yMin;

    public bool Contains(GridPosition position) => position.X >= xMin && position.X < xMax && position.Y >= yMin && position.Y < yMax;
}
