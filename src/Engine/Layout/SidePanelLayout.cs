using Engine.Building;
using Engine.Drawing;

namespace Engine.Layout;

/// Fills its parent in an upright window. In a wide one it is a column at the window's right edge, which leaves the rest to what lies below.
public sealed class SidePanelLayout : Component, ILayout
{
    public const float Width = 720, Scale = .85f, VisibleWidth = Width * Scale;

    /// The background of the side panel. Visible only in wide windows, where the panel is a column at the side.
    public SceneObject? Background { get; set; }

    public void LayOut()
    {
        var covered = CoveredBy(this);
        Put(Object, covered > 0);
        Background?.SetActive(covered > 0);
    }

    /// The width that a side panel covers at the window's right edge. 0 if it fills the parent.
    public static float CoveredBy(ISceneElement parent) => parent.WindowSize.X >= parent.StageSize.X + VisibleWidth ? VisibleWidth : 0;

    /// The width of a page's list if it stands beside the rest of the page in a wide window. 0 if the window is too narrow for that.
    public static float WidthBeside(ISceneElement page) => WidthBeside(page, page.StageSize.X);

    /// The width that is left beside a side panel, at least `least`.
    public static float WidthBeside(ISceneElement page, float least)
        => page.WindowSize.X >= least + VisibleWidth ? Math.Clamp(page.WindowSize.X - page.StageSize.X, VisibleWidth, Width) : 0;

    /// The share of a background picture that lies behind a page's list while a side panel is open.
    public static float ShareBehind(ISceneElement picture)
    {
        var width = WidthBeside(picture, VerticalSplitLayout.MinUpperWidth);
        return width / (picture.WindowSize.X + (picture.Object.Get<FillWindowWidthLayout>() is null ? 0 : width));
    }

    /// Places a list in the lower right corner of the window, scaled so that it gets this width and height.
    public static void PlaceAtBottom(SceneObject list, float width, float height)
    {
        var scale = width / Width;
        list.Bottom(Width, height / scale, x: (list.WindowSize.X - width) / 2).Scale = new(scale);
    }

    public static void Put(SceneObject o, bool isWide, float raisedBy = 0)
    {
        if (!isWide) o.Fill();
        else o.Center(Width, o.WindowSize.Y / Scale, x: (o.WindowSize.X - VisibleWidth) / 2, y: raisedBy * Scale);
        o.Scale = new(isWide ? Scale : 1);
    }
}
