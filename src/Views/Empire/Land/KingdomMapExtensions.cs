using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;

namespace Game.Empire.Land;

/// How things are put on the kingdom's map.
public static class KingdomMapExtensions
{
    const float SORTING_ORDER_MULTIPLIER = 10;

    /// What stands lower on the map is drawn in front.
    public static int SortingOrderAt(float y) => (int)MathF.Round(y * SORTING_ORDER_MULTIPLIER);

    extension(ISceneElement layer)
    {
        /// Without a size: what is put in it stands on that point.
        public SceneObject Spot(string name, Vector2 foot) => layer.Child(name).TopLeft(0, 0, foot.X, foot.Y);

        /// A spot that takes its turn among all that stands on the land.
        public SceneObject Standing(string name, Vector2 foot) => layer.Spot(name, foot).OnCanvas(SortingLayer.Characters, SortingOrderAt(foot.Y));

        /// With its foot on the middle of the lower edge.
        public MapPicture MapProp(string prop, float zoom, IReadOnlyDictionary<string, Tone>? tones = null)
        {
            var picture = new PropPicture(prop, zoom, tones);
            return layer.Child(prop).Add(new MapPicture(picture)).Bottom(picture.Size.X, picture.Size.Y);
        }
    }
}
