namespace Engine.Tiles;

/// A place on a map of tiles: columns to the right, rows upwards, layers towards the player.
public readonly record struct Cell(int X, int Y, int Z = 0)
{
    public static implicit operator Cell((int X, int Y) place) => new(place.X, place.Y);
}
