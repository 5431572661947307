using Game.Battles.Map;

namespace Game.HexIsland.Making;

/// A hex island as a text map with north at the top and two characters for each tile: the type of ground, and what is on it.
public sealed class IslandTextMap
{
    public const char Tent = '@', Battle = 'x', Tower = 'T', Nothing = '-';
    const string Sea = "..";

    readonly Dictionary<GridPosition, int> steps = [];

    public IslandTextMap(string text)
    {
        var rows = text.ReplaceLineEndings("\n").Split('\n').Where(row => row.Trim() is not "" and not ['/', ..]).Reverse();
        foreach (var (y, row) in rows.Index())
            foreach (var (x, tile) in row.Split(' ', StringSplitOptions.RemoveEmptyEntries).Index().Where(tile => tile.Item != Sea))
            {
                Land[new(x, y)] = tile[0];
                if (tile[^1] != Nothing) Things[new(x, y)] = tile[^1];
            }
        Start = Things.FirstOrDefault(thing => thing.Value == Tent).Key;
        Walk();
    }

    public GridPosition Start { get; }
    public Dictionary<GridPosition, char> Land { get; } = [];
    public Dictionary<GridPosition, char> Things { get; } = [];

    /// All tiles of the hex island that can be won, those nearest to the start tile first. `Thing` is the letter for what is on the tile, such as a battle or
    /// a reward.
    public IReadOnlyList<(GridPosition Place, char Thing)> Tiles => field ??=
        [.. Things.OrderBy(thing => steps.GetValueOrDefault(thing.Key, int.MaxValue))
            .ThenBy(thing => (-thing.Key.Y, thing.Key.X)).Select(thing => (thing.Key, thing.Value))];

    /// Tiles of the hex island that can only be reached by first winning the battle at a tower, which blocks the way. Valid islands have none.
    public IEnumerable<GridPosition> Unreachable => Things.Keys.Where(place => !steps.ContainsKey(place));

    /// The distance of a tile from the island's start tile, relative to the farthest tile: from 0 to 1.
    public float RelativeDistance(GridPosition place) => (float)steps.GetValueOrDefault(place) / Math.Max(1, steps.Values.Max());

    public static bool IsStage(char thing) => thing is Battle or Tower || IsBoss(thing);
    public static bool IsBoss(char thing) => char.IsAsciiDigit(thing);

    /// Calculates how far all tiles of the hex island are from the start. Paths don't lead across tiles with towers, since winning the battles there must be
    /// optional.
    void Walk()
    {
        steps[Start] = 0;
        var queue = new Queue<GridPosition>([Start]);
        while (queue.TryDequeue(out var place))
            foreach (var next in place.Neighbors().Where(next => Things.ContainsKey(next) && steps.TryAdd(next, steps[place] + 1)))
                if (Things[next] != Tower) queue.Enqueue(next);
    }
}
