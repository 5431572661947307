using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;

namespace Game.Empire.Land;

public static class KingdomMapPlacementExtensions
{
    const float SORTING_ORDER_MULTIPLIER = 10;

    /// The drawing order at this height of the kingdom's map. Objects further down are drawn in front.
    public static int SortingOrderAt(float y) => (int)MathF.Round(y * SORTING_ORDER_MULTIPLIER);

    extension(ISceneElement layer)
    {
        /// An object without a size at this position of the kingdom's map. Its children are placed relative to the position.
        public SceneObject Spot(string name, Vector2 foot) => layer.Child(name).TopLeft(0, 0, foot.X, foot.Y);

        /// Creates an object on the kingdom's map. It is sorted by depth, so that characters can stand in front of it or behind it.
        public SceneObject Standing(string name, Vector2 foot) => layer.Spot(name, foot).OnCanvas(SortingLayer.Characters, SortingOrderAt(foot.Y));

        /// Adds the drawing of an object to the kingdom's map, such as a building, positioned by the centre of its lower edge. `zoom` is its scale, and
        /// `colors` replaces colours of the drawing.
        public MultiResolutionGraphic MapProp(string prop, float zoom, IReadOnlyDictionary<string, RgbColor>? colors = null)
        {
            var picture = new PropPicture(prop, zoom, colors) { IsWithoutMovingParts = true };
            var thing = layer.Child(prop).Add(new MultiResolutionGraphic(picture)).Bottom(picture.Size.X, picture.Size.Y);
            if (PropMotion.IsNeededFor(prop)) thing.Object.Add(new PropMotion(thing, prop, zoom, colors));
            return thing;
        }
    }
}
