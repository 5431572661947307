using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Physics;
using Engine.Tiles;

namespace Game.Explore.Land;

/// Adds the plants and other props. Each row of the map has its own layer, so that heroes can be in front of or behind them.
static class Scenery
{
    const float Tallest = 420;

    public static void Build(SceneObject things, SceneObject walls, ExploreZoneData zone, ColliderRegistry physics)
    {
        var (land, ground) = (ExploreLandTheme.All[zone.Name], zone.Ground);
        var (width, height) = (2 * (ground.Width + LandPlacementExtensions.OuterTiles) * LandPlacementExtensions.Tile,
            2 * (ground.Height + LandPlacementExtensions.OuterTiles) * LandPlacementExtensions.Tile);
        var stairs = new TileMap(new(LandPlacementExtensions.Tile));
        things.Child("Stairs").Center(width, height).Add(stairs);      // the stairs are drawn behind the characters who climb them
        for (var y = -LandPlacementExtensions.OuterTiles; y < ground.Height + LandPlacementExtensions.OuterTiles; y++)
        {
            var row = new TileMap(new(LandPlacementExtensions.Tile));
            for (var x = -LandPlacementExtensions.OuterTiles; x < ground.Width + LandPlacementExtensions.OuterTiles; x++)
            {
                var character = GroundChunkPicture.TileAt(ground, x, y);
                if (!land.Things.TryGetValue($"{character}", out var looks)) continue;
                var thing = new Thing(looks, y);
                if (character == ExploreTileMap.Stairs)
                {
                    stairs[(x, y)] = thing;
                    continue;
                }
                var chosen = thing.Chosen(x);
                if (chosen != "" && !(chosen is "tuft" or "flower" && IsShore(ground, x, y))) row[(x, 0)] = thing;
            }
            var place = things.Standing("Row", new(0, y));
            place.Child("Tiles").Center(width, 2 * Tallest).Add(row);
            AddObstacles(walls, ground, y, physics);
        }
    }

    /// True if this tile or one of its neighbours is water, which covers the edges of the tiles around it.
    static bool IsShore(ExploreTileMap ground, int x, int y)
    {
        for (var i = 0; i < 9; i++)
            if (GroundChunkPicture.TileAt(ground, x - 1 + i % 3, y - 1 + i / 3) == ExploreTileMap.Water) return true;
        return false;
    }

    /// Adds one obstacle for each group of neighbouring tiles that can't be entered.
    static void AddObstacles(SceneObject walls, ExploreTileMap ground, int y, ColliderRegistry physics)
    {
        for (var from = -1; from <= ground.Width; from++)
        {
            var to = from;
            while (to <= ground.Width && !ground.IsOpen(to, y)) to++;
            if (to == from) continue;
            if (y >= -1 && y <= ground.Height) walls.AddObstacles(new((from + to) / 2f, y + .5f), new(to - from, 1), physics);
            from = to;
        }
    }

    public static Collider AddObstacles(this SceneObject parent, Vector2 middle, Vector2 size, ColliderRegistry physics)
    {
        var wall = new SceneObject("Wall") { Position = middle * LandPlacementExtensions.Tile, SizeDelta = size * LandPlacementExtensions.Tile };
        parent.Add(wall);
        return wall.Add(new Collider(physics));
    }

    /// A tile in row `y` of a land's map, with a plant or another prop from `looks`. The choice and the exact position depend on the coordinates, so that
    /// they are always the same. An empty name leaves the tile free.
    sealed class Thing(string[] looks, int y) : ITile
    {
        const float Strays = .22f, Foot = .34f;

        public string Chosen(int x) => looks[new Cell(x, y).GetRandomGenerator().Next(looks.Length)];

        public TileLook Look(Cell cell)
        {
            var (style, random) = (ExplorePropStyle.All[Chosen(cell.X)], new Cell(y, cell.X).GetRandomGenerator());
            var size = style.Picture.Size;
            return new(style.Picture, size, new((random.NextSingle() - .5f) * Strays * LandPlacementExtensions.Tile,
                size.Y / 2 - Foot * LandPlacementExtensions.Tile));
        }
    }
}
