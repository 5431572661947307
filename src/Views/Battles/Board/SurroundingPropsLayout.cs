using System.Numerics;
using Engine.Drawing;
using Game.Art;
using Game.Art.Board;
using Game.Art.Landscapes;
using SkiaSharp;

namespace Game.Battles.Board;

/// A prop beside the boards of a battle, positioned by the centre of its lower edge. IsBesideHud is true if it is only shown while the HUD is beside the
/// board, false if only while the HUD is below it, and null if always.
sealed record SurroundingProp(StaticSprite Picture, Vector2 Size, Vector2 Foot, bool? IsBesideHud = null);

/// Places the props of a scenery's landscape around the board of each wave.
sealed class SurroundingPropsLayout(BoardLayout layout, Scenery scenery)
{
    /// The position of the board in the drawn landscapes, from their upper left corner.
    const float DrawnMiddle = 360, DrawnTop = 215, DrawnBottom = 1047;

    /// Below the board, the HUD's buttons cover everything to the right of this position.
    const float DrawnButtons = 420;

    /// Values for the background if the HUD is beside the board. The background is then enlarged by Nearer and shown at both sides of the board, which would
    /// otherwise hide it. Spread moves its props apart horizontally; Down and WingMiddle are its distances from the board's upper edge and sides.
    const float Nearer = 1.6f, Spread = 1.1f, Down = 240, WingMiddle = 270;

    /// The distances of props from the board and from each other. Buildings and fences form rows along the board. Behind them are trees, which get denser
    /// with the distance.
    const float Row = 110, RowStep = 260, Groves = 240, GroveStep = 95, Dense = 540, End = 1000;
    const float Tall = 70, FewestTall = .1f, MaxTall = .9f, Low = .12f;

    /// The area in front of a dragon beside the battlefield that must stay free of props.
    const float DragonWidth = 250, BeforeDragon = 140;

    readonly PlacedProp[] props = [.. scenery.Layers.OfType<PlacedProp>().OrderBy(prop => prop.Y)];
    readonly bool hasHills = scenery.Layers.Any(layer => layer is Shape);
    readonly Random random = new(layout.Map.TileList.Count);

    /// All props around the tiles of the battle's waves, ordered from back to front.
    public IEnumerable<SurroundingProp> All()
    {
        (Vector2 Min, Vector2 Max)[] areas = [.. layout.Map.Waves.Select(layout.AreaOf)];
        return
        [
            .. areas.SelectMany(area => Hills(area.Min, area.Max)),
            .. areas.SelectMany(area => OnTheGround(area.Min, area.Max)),
            .. areas.SelectMany(area => AtTheEnds(area.Min, area.Max).Concat(AtTheSides(area.Min, area.Max)).Concat(Growing(area.Min, area.Max))
                    .Where(thing => !HidesDragon(thing.Foot, area.Min, area.Max)))
                .OrderByDescending(thing => thing.Foot.Y),
        ];
    }

    static bool HidesDragon(Vector2 foot, Vector2 min, Vector2 max) => foot.X < min.X && Array.Exists(BoardLayout.RocksBeside(min, max),
        rock => foot.X > rock.X - DragonWidth / 2 && foot.Y > rock.Y - BeforeDragon && foot.Y < rock.Y);

    IEnumerable<SurroundingProp> Hills(Vector2 min, Vector2 max)
    {
        if (!hasHills) yield break;
        foreach (var side in (int[])[2, -1, 1, 0])                        // the board is to the left of the HUD, so the right side needs more hills
        {
            var foot = FootAt(DrawnMiddle + side * 2 * DrawnMiddle, DrawnTop, min, max);
            yield return new(new Hill(scenery.Landscape, side % 2 != 0), Hill.Size, foot, IsBesideHud: false);
        }

        var size = new Vector2(End + (max.X - min.X) / 2, DrawnTop * Nearer);
        foreach (var isRight in (bool[])[false, true])
        {
            var foot = new Vector2(isRight ? max.X + End - size.X / 2 : min.X - End + size.X / 2, max.Y - Down);
            yield return new(new Skyline(scenery.Landscape, End - WingMiddle, isRight), size, foot, IsBesideHud: true);
        }
    }

    /// Adds ground details beside the battle's board, the same as on its tiles, except for planks and rails.
    IEnumerable<SurroundingProp> OnTheGround(Vector2 min, Vector2 max)
    {
        var (tile, terrain) = (BoardLayout.TileSize, Terrain.All[scenery.Terrain]);
        var columns = (int)(End / tile.X);
        for (var row = 0; min.Y + row * tile.Y < max.Y - Down; row++)
            for (var column = 1; column <= columns; column++)
                foreach (var x in (float[])[min.X - column * tile.X, max.X + column * tile.X])
                    if (terrain.DetailAt(column + (x > 0 ? columns : 0), row) is { Length: > 0 } and not ("planks" or "rails") and var name)
                        yield return new(new GroundDecal(name), tile, new(x, min.Y + row * tile.Y));
    }

    IEnumerable<SurroundingProp> AtTheEnds(Vector2 min, Vector2 max) => props.Where(prop => prop.Y < DrawnBottom || prop.X < DrawnButtons)
        .Select(prop => Stand(Picture(prop), FootAt(prop.X, prop.Y, min, max)) with { IsBesideHud = prop.Y < DrawnTop ? false : null });

    static Vector2 FootAt(float x, float y, Vector2 min, Vector2 max)
        => new((min.X + max.X) / 2 + x - DrawnMiddle, y < DrawnBottom ? max.Y + DrawnTop - y : min.Y + DrawnBottom - y);

    /// Adds the props behind the board and the rows beside it. The largest building is only used once.
    IEnumerable<SurroundingProp> AtTheSides(Vector2 min, Vector2 max)
    {
        PlacedProp[] far = [.. props.Where(prop => prop.Y < DrawnTop)];
        var landmark = far.Where(prop => !prop.IsCommon).MaxBy(AreaOf);
        foreach (var prop in far)
        {
            var (picture, y) = (Picture(prop, Nearer), max.Y - Down + (DrawnTop - prop.Y) * Nearer);
            var distance = WingMiddle + (DrawnMiddle - prop.X) * Spread;
            if (distance < picture.Size.X / 4) continue;                      // the board would hide this prop
            yield return Stand(picture, new(min.X - distance, y)) with { IsBesideHud = true };
            if (prop != landmark) yield return Stand(picture, new(max.X + distance, y)) with { IsBesideHud = true };
        }

        var made = scenery.Obstacles.Where(name => !PlacedProp.IsCommonThing(name)).Select(Obstacle).ToArray();
        for (var (y, number) = (max.Y - Down - RowStep / 2, 0); y > min.Y - RowStep / 2 && made.Length > 0; y -= RowStep, number++)
            foreach (var x in (float[])[min.X - Row, max.X + Row])
                yield return Stand(made[number % made.Length], new(x, y));
    }

    IEnumerable<SurroundingProp> Growing(Vector2 min, Vector2 max)
    {
        PropPicture[] kinds =
        [
            .. props.Where(prop => prop.IsCommon).Select(prop => Picture(prop))
                .Concat(scenery.Obstacles.Where(PlacedProp.IsCommonThing).Select(Obstacle)).DistinctBy(picture => picture.Name),
        ];
        for (var y = max.Y - Down - GroveStep / 2; y > min.Y - 2 * GroveStep && kinds.Length > 0; y -= GroveStep)
            for (var distance = Groves; distance < End; distance += GroveStep)
                foreach (var isLeft in (bool[])[true, false])
                {
                    var kind = kinds[random.Next(kinds.Length)];
                    var share = kind.Size.Y < Tall ? Low : float.Lerp(FewestTall, MaxTall, Math.Min(1, (distance - Groves) / (Dense - Groves)));
                    var (x, up) = (distance + Scatter(), Scatter());
                    if (random.NextSingle() < share) yield return Stand(kind, new(isLeft ? min.X - x : max.X + x, y + up));
                }

        float Scatter() => (random.NextSingle() - .5f) * GroveStep;
    }

    static float AreaOf(PlacedProp prop) => DrawingLibrary.Prop(prop.Name).Bounds is var bounds ? bounds.Width * bounds.Height * prop.Zoom * prop.Zoom : 0;
    static SurroundingProp Stand(PropPicture picture, Vector2 foot) => new(picture, picture.Size, foot);
    static PropPicture Picture(PlacedProp prop, float nearer = 1) => new(prop.Name, prop.Zoom * nearer, prop.Tones);
    PropPicture Obstacle(string name) => new(name, BoardPropElements.ZoomToFit(name), scenery.Tones);

    /// The hills behind the board. Mirrored copies continue them at both sides.
    sealed record Hill(LandscapePicture Landscape, bool IsMirrored) : StaticSprite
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

    /// The hills from the window's edge to the centre of the board, for use if the HUD is beside it. `Middle` is the distance of their centre from the edge.
    sealed record Skyline(LandscapePicture Landscape, float Middle, bool IsRight) : StaticSprite
    {
        public override float Margin => 0;

        public override void Draw(SKCanvas canvas, Vector2 size)
        {
            canvas.ClipRect(SKRect.Create(size.X, size.Y));
            if (IsRight) canvas.Scale(-1, 1, size.X / 2, 0);
            canvas.Translate(Middle, 0);
            canvas.Scale(Nearer);
            foreach (var part in (int[])[-1, 1, 0])
            {
                canvas.Save();
                canvas.Translate(part * 2 * DrawnMiddle, 0);
                if (part != 0) canvas.Scale(-1, 1);
                canvas.Translate(-DrawnMiddle, 0);
                foreach (var shape in Landscape.ReadLayers().OfType<Shape>()) shape.Draw(canvas);
                canvas.Restore();
            }
        }
    }
}
