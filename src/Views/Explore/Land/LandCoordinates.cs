using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;

namespace Game.Explore.Land;

/// From the tiles of the rules to units of the stage.
public static class LandCoordinates
{
    public const float Tile = 108;

    /// Beyond the map the land goes on so far, and no window sees its end.
    public const int Beyond = 10;

    const float SORTING_ORDER_MULTIPLIER = -10;

    /// What stands lower is drawn in front.
    public static int SortingOrderAt(float y) => (int)MathF.Round(y * SORTING_ORDER_MULTIPLIER);

    extension(ISceneElement land)
    {
        /// Without a size: what is put in it stands on that place, among all others.
        public SceneObject Standing(string name, Vector2 place) =>
            land.Child(name).Center(0, 0, place.X * Tile, place.Y * Tile).OnCanvas(SortingLayer.Characters, SortingOrderAt(place.Y));
    }
}
