using System.Numerics;

namespace Game.Explore;

/// The tiles of a land. Tile (0, 0) is at the lower left, and its centre has the position (0.5, 0.5).
public sealed class ExploreTileMap
{
    public const char Entry = '@', Water = '~', Cliff = '-', Stairs = '=';

    /// The letters and signs that stand for walkable tiles in the text map of a land. Tiles with a named position are walkable, too.
    const string Open = ".,:'\"=";

    readonly string[] rows;

    public ExploreTileMap(IReadOnlyList<string> map) => rows = [.. map.Reverse()];

    public int Width => rows is [var first, ..] ? first.Length : 0;
    public int Height => rows.Length;

    /// The letter or sign that stands for this tile in the text map. A space for positions outside of the map.
    public char this[int x, int y] => y >= 0 && y < Height && x >= 0 && x < rows[y].Length ? rows[y][x] : ' ';

    public bool IsOpen(int x, int y) => this[x, y] is var character && (Open.Contains(character) || IsPlace(character));

    /// The number of characters for whom there are walkable tiles if they stand in a row behind the leader. `step` leads from one character to the next.
    public int RoomFor(int people, Vector2 leader, Vector2 step)
    {
        for (var i = 1; i <= people; i++)
        {
            var place = leader + i * step;
            if (!IsOpen((int)place.X, (int)place.Y)) return i - 1;
        }
        return people;
    }

    public static bool IsPlace(char character) => character == Entry || char.IsAsciiLetterOrDigit(character);

    public IEnumerable<(int X, int Y, char Sign)> Tiles
    {
        get
        {
            for (var y = Height - 1; y >= 0; y--)
                for (var x = 0; x < rows[y].Length; x++) yield return (x, y, rows[y][x]);
        }
    }

    /// The centre of the tile that is marked with this letter or sign in the map's text. Null if there is none.
    public Vector2? Find(char character)
    {
        foreach (var (x, y, found) in Tiles)
            if (found == character) return new(x + .5f, y + .5f);
        return null;
    }

    public Vector2 PlaceOf(char character) => Find(character) ?? throw new InvalidDataException($"No tile of the map is called '{character}'.");
}
