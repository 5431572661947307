/*
 * Turns a drawn map into a BattleMapData. Read splits the text into waves, and ReadWave draws each
 * one into the shared `tiles` and moves `origin` north for the next. The dragons' tiles are added
 * after the last wave, and only then can the connections between tiles be computed. Mistakes in
 * the drawing are collected in the caller's list while reading goes on, so one run can report
 * several. An instance keeps what it has read and is meant for one text.
 */
namespace Game.Battles.Map;

/// Reads a map as it is drawn in a text: a block for each wave, north on top, "---" between them. Each wave lies north of the
/// one before. Lines below a drawing, such as "big enemies: 2,5", say what no sign can; 0,0 is its lower left corner. Dragons
/// wait outside, in the middle, where no line puts them elsewhere. The party's places are numbered; "f" is one without a number.
public sealed class BattleMapText(string name, IReadOnlyDictionary<string, BattleTileObjectConfig> tileObjects, ICollection<string> mistakes)
{
    const char GROUND = '.', ROCK = '#', RAISED = '^', MUD = '~', ENEMY = 'e', DRAGONS_ONLY = ' ';
    const string PLACES = "12345f";

    /// <summary>
    /// The tiles of all waves together, by their position on the whole map.
    /// </summary>
    readonly Dictionary<GridPosition, (char Sign, BattleTileObjectConfig? Thing)> tiles = [];
    readonly List<BattleMapWaveData> waves = [];
    /// <summary>
    /// The lower left corner of the wave being read. Positions in the text are relative to it.
    /// </summary>
    GridPosition origin;

    public BattleMapData Read(string text)
    {
        foreach (var block in text.ReplaceLineEndings("\n").Split("\n---\n"))
            waves.Add(ReadWave(block.Split('\n', StringSplitOptions.RemoveEmptyEntries)));
        // Has to wait for the last wave: a dragon's place may lie where another wave is drawn, and
        // drawn tiles take precedence.
        AddDragonTiles();
        // The entry is in the southernmost row and the exit in the northernmost. `origin` already
        // lies beyond the last wave: after waves 4 and 5 tiles high its Y is 9, so the exit is at
        // 8.
        var map = new BattleMapData
        {
            TileList = [.. tiles.Select(tile => new BattleMapTileData(tile.Key, tile.Value.Sign == RAISED ? 1 : 0, Config(tile.Key)))],
            Waves = waves,
            EntryPoint = new(waves[0].width / 2, 0),
            ExitPoint = new(waves[^1].width / 2, origin.Y - 1),
            ShouldAnimateEntry = true,
            ShouldAnimateExit = true,
        };
        BattleMapWaveOverlapChecker.CollectOverlapErrors(map, name, mistakes);
        return map;
    }

    BattleMapWaveData ReadWave(string[] lines)
    {
        // The drawing ends at the first line with a colon. Its rows are reversed because the text
        // begins in the north, while y grows from the south.
        var rows = lines.TakeWhile(line => !line.Contains(':')).Reverse().ToArray();
        // Keeps the accesses to rows[0] below valid if there is no drawing; the empty row is then
        // reported as a mistake.
        if (rows is []) rows = [""];
        if (rows[0] == "" || rows.Any(row => row.Length != rows[0].Length)) Mistake("the rows must be equally long");
        if (rows.Length * rows[0].Length > TileSet.Capacity) Mistake($"more than {TileSet.Capacity} tiles");
        for (var y = 0; y < rows.Length; y++)
            for (var x = 0; x < rows[y].Length; x++)
                Draw(new(x, origin.Y + y), rows[y][x]);

        var places = lines.Skip(rows.Length).Select(Places).ToDictionary(place => place.Name, place => place.Tiles);
        var wave = new BattleMapWaveData
        {
            origin = origin,
            width = rows[0].Length,
            height = rows.Length,
            friendsStartingPositions = [.. PLACES.SelectMany(Drawn)],
            enemiesStartingPositions = Drawn(ENEMY),
            friendlyExtrasStartingPositions = Take("friendly extras"),
            enemyExtrasStartingPositions = Take("enemy extras"),
            bigEnemiesStartingPositions = Take("big enemies"),
            friendDragonPosition = Dragon("friend dragon", origin.Y - 2),
            enemyDragonPosition = Dragon("enemy dragon", origin.Y + rows.Length),
        };
        // Take has removed the starting positions while the wave was built, so the names that are
        // left must be tile objects. This loop can't move above it. An object named here replaces
        // one that came from the sign.
        foreach (var (thing, where) in places)
            foreach (var tile in where)
                if (tiles.TryGetValue(tile, out var drawn)) tiles[tile] = drawn with { Thing = Thing(thing) };
                else Mistake($"\"{thing}\" lies outside");
        // Comes last, since everything above still needs the corner of this wave.
        origin = origin with { Y = origin.Y + rows.Length };
        return wave;

        // Later waves aren't drawn yet, so leaving out the rows south of the origin leaves just
        // this wave.
        GridPosition[] Drawn(char sign) => [.. tiles.Where(tile => tile.Key.Y >= origin.Y && tile.Value.Sign == sign).Select(tile => tile.Key)];
        GridPosition[] Take(string name) => places.Remove(name, out var tiles) ? tiles : [];

        // Only the first tile of the line counts. By default the friend stands two rows below the
        // wave, because a dragon also gets the tile north of its own: with the origin at Y 8,
        // these are 6 and 7.
        GridPosition Dragon(string name, int y) => Take(name) is [var told, ..] ? told : new(origin.X + rows[0].Length / 2, y);
    }

    void AddDragonTiles()
    {
        foreach (var place in waves.SelectMany(wave => new[] { wave.friendDragonPosition, wave.enemyDragonPosition }).OfType<GridPosition>())
        {
            // TryAdd leaves drawn tiles as they are. Nobody can stand on those added here, but
            // they give the dragons a tile on the map.
            tiles.TryAdd(place, (DRAGONS_ONLY, null));
            tiles.TryAdd(TileUtils.GetNeighbourPosition(place, TileDirection.N), (DRAGONS_ONLY, null));
        }
    }

    void Draw(GridPosition tile, char sign)
    {
        // An unknown sign is reported but still drawn, and then behaves like ground.
        if (sign is not (GROUND or ROCK or RAISED or MUD or ENEMY) && !PLACES.Contains(sign)) Mistake($"unknown sign '{sign}'");
        tiles[tile] = (sign, sign == MUD ? Thing("mud") : null);
    }

    (string Name, GridPosition[] Tiles) Places(string line)
    {
        var parts = line.Split(": ");
        // Spaces and commas separate alike, and the numbers are read in pairs: "spikes: 2,3 4,3"
        // with the origin at 0,5 gives 2,8 and 4,8. A word that is no number becomes null and
        // spoils the line.
        var numbers = parts[^1].Split(' ', ',').Select(word => int.TryParse(word, out var number) ? number : (int?)null).ToArray();
        if (parts.Length == 2 && numbers.Length % 2 == 0 && !numbers.Contains(null))
            return (parts[0], [.. numbers.Chunk(2).Select(pair => new GridPosition(origin.X + pair[0]!.Value, origin.Y + pair[1]!.Value))]);
        Mistake($"\"{line}\" is no name with its tiles, such as \"spikes: 2,3 4,3\"");
        return (line, []);
    }

    BattleTileObjectConfig? Thing(string thing)
    {
        if (tileObjects.TryGetValue(thing, out var config)) return config;
        Mistake($"there is no tile object \"{thing}\"");
        return null;
    }

    /// Tiles are connected where one can stand on both.
    BattleTileConfig Config(GridPosition position)
    {
        var (sign, thing) = tiles[position];
        var config = new BattleTileConfig { canBeOccupied = CanStand(position), doesBlockSight = sign == ROCK, tileObjectConfig = thing };
        // Needs the tiles of all waves, as the top row of one wave connects to the bottom row of
        // the next.
        foreach (var direction in TileUtils.ALL_TILE_DIRECTIONS)
            config.connections.Add(direction, CanStand(position) && CanStand(TileUtils.GetNeighbourPosition(position, direction)));
        return config;
    }

    /// <summary>
    /// False for positions without a tile, so nothing connects across the edge of the map.
    /// </summary>
    bool CanStand(GridPosition position) => tiles.TryGetValue(position, out var tile) && tile.Sign is not (ROCK or DRAGONS_ONLY);

    /// <summary>
    /// A wave joins `waves` only when it has been read completely, so the count is 0 during the
    /// first one and the message says 1.
    /// </summary>
    void Mistake(string what) => mistakes.Add($"maps/{name}.txt: wave {waves.Count + 1}: {what}");
}
