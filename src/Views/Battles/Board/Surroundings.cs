using System.Numerics;
using Engine.Drawing;
using Game.Art;
using Game.Art.Board;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Battles.Board;

/// What stands in a scenery's landscape, put around the board of each wave: it passes by when the camera moves on.
static class Surroundings
{
    /// The board for which the landscapes were drawn, from their upper left corner.
    const float DrawnMiddle = 360, DrawnTop = 215, DrawnBottom = 1047;

    /// Below the board, from here to the right, stand the buttons of the HUD.
    const float DrawnButtons = 420;

    /// At the sides, which only a wide window shows, stands what grows anywhere, and what also lies on the board.
    const float Widest = 100, Verge = 110, Spacing = 170, Scatter = 80;
    const int Columns = 5;

    /// With the middles of their lower edges, from far to near.
    public static IEnumerable<(Still Picture, Vector2 Size, Vector2 Foot)> Of(BoardLayout layout, Scenery scenery)
    {
        var (layers, areas) = (scenery.Layers, layout.Map.Waves.Select(layout.AreaOf).ToArray());
        (PropPicture Picture, Vector2 Drawn)[] props =
            [.. layers.OfType<PlacedProp>().Select(prop => (new PropPicture(prop.Name, prop.Zoom, prop.Tones), new Vector2(prop.X, prop.Y)))];
        var common = layers.OfType<PlacedProp>().Where(prop => prop.IsCommon).Select(prop => new PropPicture(prop.Name, prop.Zoom, prop.Tones));
        var obstacles = scenery.Obstacles.Select(name => new PropPicture(name, BoardThings.ZoomToFit(name), scenery.Tones));
        PropPicture[] small = [.. common.Where(picture => picture.Size.X <= Widest).Concat(obstacles).DistinctBy(picture => picture.Name)];
        var chance = new Random(layout.Map.TileList.Count);
        var free = props.Where(prop => prop.Drawn.Y < DrawnBottom || prop.Drawn.X < DrawnButtons);
        var placed = areas.SelectMany(area =>
            free.Select(prop => (prop.Picture, Foot: AtTheEnds(prop.Drawn, area.Min, area.Max))).Concat(AtTheSides(small, area.Min, area.Max, chance)));

        if (layers.Any(layer => layer is Shape))
            foreach (var (min, max) in areas)
                foreach (var side in (int[])[2, -1, 1, 0])                // the board stands left of the HUD
                    yield return (new Hills(scenery.Landscape, IsMirrored: side % 2 != 0), Hills.Size, AtTheEnds(new(DrawnMiddle + side * 2 * DrawnMiddle, DrawnTop), min, max));
        foreach (var (min, max) in areas)
            foreach (var (picture, foot) in OnTheGround(Terrain.All[scenery.Terrain], min, max)) yield return (picture, BoardLayout.TileSize, foot);
        foreach (var (picture, foot) in placed.OrderByDescending(prop => prop.Foot.Y)) yield return (picture, picture.Size, foot);
    }

    static Vector2 AtTheEnds(Vector2 drawn, Vector2 min, Vector2 max)
        => new((min.X + max.X) / 2 + drawn.X - DrawnMiddle, drawn.Y < DrawnBottom ? max.Y + DrawnTop - drawn.Y : min.Y + DrawnBottom - drawn.Y);

    /// As on the tiles, and as far from each other.
    static IEnumerable<(GroundDetail Picture, Vector2 Foot)> OnTheGround(Terrain terrain, Vector2 min, Vector2 max)
    {
        var tile = BoardLayout.TileSize;
        for (var row = 0; min.Y + row * tile.Y < max.Y; row++)
            for (var column = 1; column * tile.X < Columns * Spacing; column++)
                foreach (var x in (float[])[min.X - column * tile.X, max.X + column * tile.X])
                    if (terrain.DetailAt(column + (x > 0 ? Columns : 0), row) is { Length: > 0 } name) yield return (new(name), new(x, min.Y + row * tile.Y));
    }

    static IEnumerable<(PropPicture Picture, Vector2 Foot)> AtTheSides(PropPicture[] props, Vector2 min, Vector2 max, Random chance)
    {
        for (var y = min.Y - Spacing; y < max.Y - 2 * Scatter && props.Length > 0; y += Spacing)
            for (var column = 0; column < Columns; column++)
                foreach (var isLeft in (bool[])[true, false])
                {
                    if (chance.Next(5) < 2) continue;
                    var away = Verge + column * Spacing + chance.NextSingle() * Scatter;
                    yield return (props[chance.Next(props.Length)], new(isLeft ? min.X - away : max.X + away, y + chance.NextSingle() * 2 * Scatter));
                }
    }

    /// The shapes behind the board, which reach a little beyond the landscape's edges. There they go on as in a mirror.
    sealed record Hills(Landscape Landscape, bool IsMirrored) : Still
    {
        public static readonly Vector2 Size = new(2 * DrawnMiddle + 100, DrawnTop);

        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            canvas.Translate(size.X / 2, 0);
            if (IsMirrored) canvas.Scale(-1, 1);
            canvas.Translate(-DrawnMiddle, 0);
            foreach (var shape in Landscape.ReadLayers().OfType<Shape>()) shape.Draw(canvas);
        }
    }
}
