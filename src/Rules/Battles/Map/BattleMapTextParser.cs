namespace Game.Battles.Map;

/// Reads a battle map from a text. Each wave is a block of rows with one symbol per tile, north on top. The blocks are separated by "---", and each wave lies
/// north of the previous one. Digits after a row are the heights of its tiles. The start positions of the party are marked by the digits 1 to 5, and by "f"
/// for one without a number. Lines below a block, such as "big enemies: 2,5", give the tiles of things without a symbol; 0,0 is the block's lower left tile.
/// Without such a line, a dragon is placed outside of the wave's area, in the middle of its side.
public sealed partial class BattleMapTextParser(string name, IReadOnlyDictionary<string, BattleTileObjectConfig> tileObjects, ICollection<string> mistakes)
{
    const char GROUND = '.', ROCK = '#', WATER = 'o', RAISED = '^', ENEMY = 'e', DRAGONS_ONLY = ' ';
    const string PLACES = "12345f";

    static readonly Dictionary<char, string> things = new() { ['~'] = "mud", ['*'] = "spikes", ['"'] = "tall-grass", ['='] = "stairs", ['H'] = "bridge" };

    readonly Dictionary<GridPosition, DrawnTile> tiles = [];
    readonly List<BattleMapWaveData> waves = [];
    GridPosition origin;

    public BattleMapData Read(string text)
    {
        foreach (var block in text.ReplaceLineEndings("\n").Split("\n---\n"))
            waves.Add(ReadWave(block.Split('\n', StringSplitOptions.RemoveEmptyEntries)));
        AddDragonTiles();
        var map = new BattleMapData
        {
            TileList = [.. tiles.Select(tile => new BattleMapTileData(tile.Key, tile.Value.Height, Config(tile.Key)))],
            Waves = waves,
            EntryPoint = Gate(waves[0], 0),
            ExitPoint = Gate(waves[^1], origin.Y - 1),
            ShouldAnimateEntry = true,
            ShouldAnimateExit = true,
        };
        BattleMapWaveOverlapChecker.CollectOverlapErrors(map, name, mistakes);
        return map;
    }

    BattleMapWaveData ReadWave(string[] lines)
    {
        var drawing = lines.TakeWhile(line => !line.Contains(':')).Reverse().Select(line => line.Split(' ', 2, StringSplitOptions.TrimEntries)).ToArray();
        string[] rows = drawing is [] ? [""] : [.. drawing.Select(row => row[0])];
        if (rows[0] == "" || rows.Any(row => row.Length != rows[0].Length)) Mistake("the rows must be equally long");
        if (rows.Length * rows[0].Length > TileSet.Capacity) Mistake($"more than {TileSet.Capacity} tiles");
        for (var y = 0; y < drawing.Length; y++) DrawRow(origin.Y + y, rows[y], drawing[y].ElementAtOrDefault(1));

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
        foreach (var (thing, where) in places)
            foreach (var tile in where)
                if (tiles.TryGetValue(tile, out var drawn))
                    tiles[tile] = thing == "no spawning" ? drawn with { BlocksSpawning = true } : drawn with { Thing = Thing(thing) };
                else Mistake($"\"{thing}\" lies outside");
        foreach (var (position, tile) in tiles)
            if (tile.Wave == waves.Count && tile.Is(BattleTileObjectType.Ascender) && UpwardsFrom(position) == null)
                Mistake($"the stairs at {position.X},{position.Y - origin.Y} lead to no tile that is one higher");
        origin = origin with { Y = origin.Y + rows.Length };
        return wave;

        GridPosition[] Drawn(char character) => [.. tiles.Where(tile => tile.Key.Y >= origin.Y && tile.Value.Sign == character).Select(tile => tile.Key)];
        GridPosition[] Take(string name) => places.Remove(name, out var tiles) ? tiles : [];

        GridPosition Dragon(string name, int y) => Take(name) is [var told, ..] ? told : new(origin.X + rows[0].Length / 2, y);
    }

    void AddDragonTiles()
    {
        foreach (var place in waves.SelectMany(wave => new[] { wave.friendDragonPosition, wave.enemyDragonPosition }).OfType<GridPosition>())
        {
            tiles.TryAdd(place, new(DRAGONS_ONLY, Wave: -1));
            tiles.TryAdd(TileUtils.GetNeighbourPosition(place, TileDirection.N), new(DRAGONS_ONLY, Wave: -1));
        }
    }

    void DrawRow(int y, string signs, string? heights)
    {
        if (heights != null && (heights.Length != signs.Length || !heights.All(char.IsAsciiDigit)))
        {
            Mistake($"\"{heights}\" must be one digit for each tile of its row");
            heights = null;
        }
        foreach (var (x, character) in signs.Index())
        {
            var isThing = things.TryGetValue(character, out var thing);
            if (!isThing && character is not (GROUND or ROCK or WATER or RAISED or ENEMY) && !PLACES.Contains(character))
                Mistake($"unknown sign '{character}'");
            tiles[new(x, y)] = new(character, waves.Count, heights?[x] - '0' ?? (character == RAISED ? 1 : 0), isThing ? Thing(thing!) : null);
        }
    }

    (string Name, GridPosition[] Tiles) Places(string line)
    {
        var parts = line.Split(": ");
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

    /// The tile in this row at which the party enters or leaves the battle map: the walkable one that is nearest to the middle.
    GridPosition Gate(BattleMapWaveData wave, int y) =>
        Enumerable.Range(0, wave.width).Select(x => new GridPosition(x, y))
            .OrderBy(tile => (!CanStand(tile), Math.Abs(tile.X - wave.width / 2))).FirstOrDefault();

    void Mistake(string what) => mistakes.Add($"maps/{name}.txt: wave {waves.Count + 1}: {what}");

    sealed record DrawnTile(char Sign, int Wave, int Height = 0, BattleTileObjectConfig? Thing = null, bool BlocksSpawning = false)
    {
        public bool Is(BattleTileObjectType type) => Thing?.tileObjectType == type;
    }
}
