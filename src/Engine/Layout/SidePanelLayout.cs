using Engine.Building;
using Engine.Drawing;

namespace Engine.Layout;

/// Fills its parent, as long as the window isn't much wider than that; else it is a column at the window's right edge, and leaves
/// what lies below it free.
public sealed class SidePanelLayout : Component, ILayout
{
    public const float Width = 720, Scale = .85f, SeenWidth = Width * Scale;

    /// Seen only while the column stands at the side.
    public SceneObject? Plate { get; set; }

    public void LayOut()
    {
        var covered = CoveredBy(this);
        Put(Object, covered > 0);
        Plate?.SetActive(covered > 0);
    }

    /// So much at the window's right edge.
    public static float CoveredBy(ISceneElement at) => at.WindowSize.X >= at.StageSize.X + SeenWidth ? SeenWidth : 0;

    /// The same for a page's list, which takes more where there is more.
    public static float WidthBeside(ISceneElement page) => WidthBeside(page, page.StageSize.X);

    /// Where less than the stage's width is enough beside it.
    public static float WidthBeside(ISceneElement page, float least)
        => page.WindowSize.X >= least + SeenWidth ? Math.Clamp(page.WindowSize.X - page.StageSize.X, SeenWidth, Width) : 0;

    /// Such a part of a picture behind a page lies behind its list. One that has its middle beside the list is wider than the window.
    public static float ShareBehind(ISceneElement picture)
    {
        var width = WidthBeside(picture, VerticalSplitLayout.LeastUpper);
        return width / (picture.WindowSize.X + (picture.Object.Get<WindowWidthLayout>() is null ? 0 : width));
    }

    /// So wide, and so high from the lower edge of the stage.
    public static void Stand(SceneObject list, float width, float height)
    {
        var scale = width / Width;
        list.Bottom(Width, height / scale, x: (list.WindowSize.X - width) / 2).Scale = new(scale);
    }

    public static void Put(SceneObject o, bool isAside, float raisedBy = 0)
    {
        if (!isAside) o.Fill();
        else o.Center(Width, o.WindowSize.Y / Scale, x: (o.WindowSize.X - SeenWidth) / 2, y: raisedBy * Scale);
        o.Scale = new(isAside ? Scale : 1);
    }
}
