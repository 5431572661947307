using System.Numerics;
using Engine.Drawing;
using Game.Art;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Explore.Land;

/// A square piece of the ground of an explored land, with its woods, water and roads. The pieces overlap, so that there are no gaps.
sealed record GroundChunkPicture(string Zone, ExploreTileMap Ground, int Column, int Row) : StaticSprite
{
    /// The width and height of a piece of ground, in tiles of the map.
    public const int Side = 4;

    /// The widths of a tile and of a road in the drawings for the maps of lands that the party explores.
    const float Tile = 100, RoadWidth = 104;
    const int Around = 3, PatchesEvery = 3;

    /// The width of the lines that round off the inner corners of woods and water on the map of a land, as a share of the width of their other outlines.
    const float BayWidth = .75f;
    static readonly (int Side, int Up)[] corners = [(1, 1), (1, -1), (-1, 1), (-1, -1)];

    static readonly RgbColor shore = 0xE8D6A0;
    readonly ExploreLandTheme land = ExploreLandTheme.All[Zone];

    public override float Margin => 2;

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        canvas.DrawColor(land.Ground);
        canvas.Scale(LandPlacementExtensions.Tile / Tile);
        canvas.Translate(-Column * Side * Tile, (Row + 1) * Side * Tile);      // from here on, y starts at the map's lower edge and points down
        Fill(canvas, IsWood, land.Wood.Mix(land.Ground, .6), width: 190);
        Fill(canvas, IsWood, land.Wood, width: 140);
        DrawPatches(canvas);
        DrawWater(canvas);
        DrawCliffs(canvas);
        new Roads([.. land.Roads.Select(way => new RoadConfig(Points(way), RoadWidth))]).Draw(canvas);
    }

    /// The letter for the ground at this position of the land's text map. Positions beyond the map have the letter at its edge.
    public static char TileAt(ExploreTileMap ground, int x, int y) => ground[Math.Clamp(x, 0, ground.Width - 1), Math.Clamp(y, 0, ground.Height - 1)];

    bool IsWood(int x, int y) => TileAt(Ground, x, y) == '#';

    /// True for water, also below a bridge.
    bool IsWater(int x, int y) => IsWaterTile(x, y) || IsWaterTile(x - 1, y) && IsWaterTile(x + 1, y);
    bool IsWaterTile(int x, int y) => TileAt(Ground, x, y) == ExploreTileMap.Water;

    void DrawPatches(SKCanvas canvas)
    {
        for (var x = Column * Side - Around; x < (Column + 1) * Side + Around; x++)
            for (var y = Row * Side - Around; y < (Row + 1) * Side + Around; y++)
            {
                if (x % PatchesEvery != 0 || y % PatchesEvery != 0 || IsWood(x, y)) continue;
                var random = new Engine.Tiles.Cell(x, y).GetRandomGenerator();
                var middle = new SKPoint((x + random.NextSingle()) * Tile, -(y + random.NextSingle()) * Tile);
                var reach = 150 + 110 * random.NextSingle();
                using var shader = SKShader.CreateRadialGradient(middle, reach, [land.Light.Alpha(.5), land.Light.Alpha(0)], SKShaderTileMode.Clamp);
                using var paint = new SKPaint { Shader = shader };
                canvas.DrawCircle(middle, reach, paint);
            }
    }

    void DrawWater(SKCanvas canvas)
    {
        Fill(canvas, IsWater, shore, width: 172);
        Fill(canvas, IsWater, land.Water.Dark(.18), width: 146);
        Fill(canvas, IsWater, land.Water, width: 140, y: 9);
        for (var x = Column * Side - 1; x <= (Column + 1) * Side; x++)
            for (var y = Row * Side - 1; y <= (Row + 1) * Side; y++)
                if (IsWater(x, y) && IsWater(x - 1, y) && IsWater(x + 1, y) && (x + 2 * y) % 3 == 0)
                    canvas.Line(VectorPath.Curve($"{x * 100 + 20},{-y * 100 - 46} {x * 100 + 74},{-y * 100 - 46}"), 5, land.Water.Light(.62));
    }

    /// Draws the cliffs, each of which crosses the whole land from west to east.
    void DrawCliffs(SKCanvas canvas)
    {
        for (var y = Row * Side - 1; y <= (Row + 1) * Side; y++)
        {
            if (TileAt(Ground, -1, y) != ExploreTileMap.Cliff) continue;
            var edge = VectorPath.Curve(string.Join(' ', Enumerable
                .Range(-LandPlacementExtensions.OuterTiles, Ground.Width + 2 * LandPlacementExtensions.OuterTiles)
                .Select(x => $"{x * 100},{-y * 100 - 50 + (x % 2 == 0 ? 9 : -9)}")));
            canvas.Line(edge.Move(0, 34), 34, land.Earth.Dark(.22));
            canvas.Line(edge.Move(0, 14), 40, land.Earth);
            canvas.Line(edge.Move(0, -12), 26, land.Wood.Dark(.12));
        }
    }

    /// Draws all tiles of the land that fulfil the condition, such as water, as one shape with rounded corners. `width` is the width with which a single tile
    /// is drawn, and `y` moves the shape down.
    void Fill(SKCanvas canvas, Func<int, int, bool> isMatch, RgbColor color, float width, float y = 0)
    {
        using var pathBuilder = new SKPathBuilder();
        using var bays = new SKPathBuilder();
        for (var row = Row * Side - Around; row < (Row + 1) * Side + Around; row++)
            for (var x = Column * Side - Around; x < (Column + 1) * Side + Around; x++)
            {
                if (!isMatch(x, row))
                {
                    foreach (var (side, up) in corners)
                    {
                        if (!isMatch(x + side, row) || !isMatch(x, row + up) || !isMatch(x + side, row + up)) continue;
                        bays.MoveTo(Middle(x + side, row));
                        bays.LineTo(Middle(x, row + up));
                    }
                    continue;
                }
                pathBuilder.MoveTo(Middle(x, row));
                pathBuilder.LineTo(isMatch(x + 1, row) ? Middle(x + 1, row) : Middle(x, row) + new SKPoint(.1f, 0));
                if (!isMatch(x, row + 1)) continue;
                pathBuilder.MoveTo(Middle(x, row));
                pathBuilder.LineTo(Middle(x, row + 1));
            }
        using var path = pathBuilder.Detach();
        using var softener = bays.Detach();
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round
        };
        canvas.Translate(0, y);
        canvas.DrawPath(path, paint);
        paint.StrokeWidth = width * BayWidth;
        canvas.DrawPath(softener, paint);
        canvas.Translate(0, -y);
    }

    static SKPoint Middle(int x, int y)
    {
        const float strays = 34;
        var random = new Engine.Tiles.Cell(x, y).GetRandomGenerator();
        return new((x + .5f) * Tile + (random.NextSingle() - .5f) * strays, -(y + .5f) * Tile + (random.NextSingle() - .5f) * strays);
    }

    static string Points(string way)
        => string.Join(' ', CurvePoint.Parse(way).Select(corner => FormattableString.Invariant($"{corner.X * 100},{-corner.Y * 100}")));
}
