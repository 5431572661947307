/*
 * Places scenery on the battle board: a prop for each tile that has one, and a pedestal for one
 * side's dragon at each wave's board. Both paths go through BoardProp, which derives the drawing
 * order from the foot's height, before the caller shifts the picture, so that the shift never
 * changes what covers what.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Battles.Map;

namespace Game.Battles.Board;

/// Creates the props on and beside the boards of a battle. Characters can stand in front of them or behind them.
public static class BoardPropElements
{
    /// <summary>
    /// Added to the even order of a row. In row 1 without elevation the feet are at 133, which
    /// gives order -2, so spikes get -3 and tall grass -1, still behind row 0 at 0.
    /// </summary>
    const int Under = -1, Level = 0, Before = 1;
    const float LargestZoom = .95f;
    static readonly Vector2 obstacleRoom = new(96, 112);

    extension(ISceneElement field)
    {
        // Tiles for which PropOn returns null don't match the pattern and get nothing.
        public void TileProps(BoardLayout layout, Scenery scenery)
        {
            foreach (var tile in layout.Tiles)
                if (PropOn(tile, scenery) is var (name, zoom, y, depth))
                    field.BoardProp(name, zoom, layout.Feet(tile.Position), depth, scenery.Tones).Move(y: y);
        }

        /// Adds the pedestals for the dragon of one side: one at the board of each wave of the battle.
        public void DragonRocks(BoardLayout layout, bool isEnemy)
        {
            // Position and size depend on layout.HasRocksBeside, so that must be set before this
            // call.
            foreach (var wave in layout.Map.Waves)
                field.BoardProp("pedestal", .73f * layout.DragonSize, layout.Rock(wave, isEnemy), Under).Move(y: -14 * layout.DragonSize);
        }

        SpriteGraphic BoardProp(string name, float zoom, Vector2 foot, int depth, IReadOnlyDictionary<string, RgbColor>? colors = null)
            => field.Prop(name, zoom, colors).Move(foot.X, foot.Y).OnCanvas(SortingLayer.Characters, BoardLayout.SortingOrderAt(foot.Y) + depth);
    }

    static (string Name, float Zoom, float Y, int Depth)? PropOn(BattleMapTileData tile, Scenery scenery) => tile.TileConfig.TileObjectType switch
    {
        BattleTileObjectType.TallGrass => ("tall-grass", .85f, -12, Before),
        BattleTileObjectType.Spikes => ("spikes", .8f, 0, Under),
        BattleTileObjectType.Portal => ("arch", .55f, 0, Under),
        _ when tile.TileConfig.doesBlockSight && scenery.ObstacleAt(tile.Position) is var name => (name, ZoomToFit(name), -4, Level),
        _ => null,
    };

    /// <summary>
    /// The tighter side decides, up to LargestZoom: a sketch of 192 x 112 gets min(.95, .5, 1) =
    /// .5.
    /// </summary>
    internal static float ZoomToFit(string prop)
    {
        var bounds = DrawingLibrary.Prop(prop).Sketch.Bounds;
        return Math.Min(LargestZoom, Math.Min(obstacleRoom.X / bounds.Width, obstacleRoom.Y / bounds.Height));
    }
}
