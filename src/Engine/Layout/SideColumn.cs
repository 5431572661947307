using Engine.Building;
using Engine.Drawing;

namespace Engine.Layout;

/// Fills its parent, as long as the window isn't much wider than that; else it is a column at the window's right edge, and leaves
/// what lies below it free.
public sealed class SideColumn : Component, ILayout
{
    public const float Width = 720, Scale = .85f, SeenWidth = Width * Scale;

    /// So wide is one that stands beside the whole stage, or 0 where the window has no room for it.
    public static float WidthBeside(SceneObject stage) => (stage.WindowSize.X - stage.StageSize.X) switch
    {
        < SeenWidth => 0,
        var free => Math.Min(free, Width),
    };

    /// So wide, and so high from the lower edge of the stage.
    public static void Stand(SceneObject o, float width, float height)
    {
        var scale = width / Width;
        o.Bottom(Width, height / scale, x: (o.WindowSize.X - width) / 2).Scale = new(scale);
    }

    public void LayOut() => Put(Object, this.WindowSize.X >= this.StageSize.X + SeenWidth);

    public static void Put(SceneObject o, bool isAside, float raisedBy = 0)
    {
        if (!isAside) o.Fill();
        else o.Center(Width, o.WindowSize.Y / Scale, x: (o.WindowSize.X - SeenWidth) / 2, y: raisedBy * Scale);
        o.Scale = new(isAside ? Scale : 1);
    }
}
