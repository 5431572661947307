using Engine;
using Engine.Building;
using Engine.Drawing;
using Game.Art;

namespace Game.Completion.Pieces;

/// A page that is laid out for the narrowest stage, and is as high as any: on a wider one it only has more room at its sides.
sealed class Poster : Component, ILayout
{
    public const float Width = 720, Height = 1600;

    /// For what hangs above the middle and stands below it.
    const float AroundMiddle = 880;

    readonly List<SceneObject> backdrops = [];

    /// Where only this stands between title and buttons, the page needs to be no higher than they do: so it is shown larger on a low stage.
    public SceneObject? Middle { get; set; }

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
        var needed = Middle is null ? Height : Math.Min(Height, AroundMiddle + Middle.Size.Y);
        var scale = Math.Min(room.Y / needed, Math.Max(room.X / Width, room.Y / Height));
        (Object.Scale, Object.SizeDelta) = (new(scale), new(Width, room.Y / scale));
        foreach (var backdrop in backdrops) backdrop.Scale = new(Math.Max(1, room.X / Width / Object.Scale.X));
    }
}
