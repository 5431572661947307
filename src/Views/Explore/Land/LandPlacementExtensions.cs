using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;

namespace Game.Explore.Land;

/// Converts tiles on the map of an explored land into scene coordinates.
public static class LandPlacementExtensions
{
    public const float Tile = 108;

    /// The number of tiles by which the land continues beyond the map. More than any window can show.
    public const int OuterTiles = 10;

    const float SORTING_ORDER_MULTIPLIER = -10;

    /// The drawing order at this height. Objects further down are drawn in front.
    public static int SortingOrderAt(float y) => (int)MathF.Round(y * SORTING_ORDER_MULTIPLIER);

    extension(ISceneElement land)
    {
        /// An object without a size at this position on the map of a land. It is drawn in front of everything that stands further back.
        public SceneObject Standing(string name, Vector2 place) =>
            land.Child(name).Center(0, 0, place.X * Tile, place.Y * Tile).OnCanvas(SortingLayer.Characters, SortingOrderAt(place.Y));
    }
}
