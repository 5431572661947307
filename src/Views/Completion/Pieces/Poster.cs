using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;

namespace Game.Completion.Pieces;

/// A page that is laid out for the narrowest stage, and is as high as any: on a wider one it only has more room at its sides.
sealed class Poster : Component, ILayout
{
    public const float Width = 720, Height = 1600;

    readonly List<SceneObject> backdrops = [];

    /// Grows until it covers the sides too, and keeps this line of it, counted from its top, where the page has that one.
    public Painting Backdrop(string landscape, float line, float at)
    {
        var painting = this.Landscape(landscape).Top(Width, Height, y: at);
        painting.Object.Pivot = new(.5f, 1 - line / Height);
        backdrops.Add(painting.Object);
        return painting;
    }

    public void LayOut()
    {
        var room = Object.Parent!.Size;
        Object.Scale = new(room.Y / Height);
        foreach (var backdrop in backdrops) backdrop.Scale = new(Math.Max(1, room.X / Width / Object.Scale.X));
    }
}
