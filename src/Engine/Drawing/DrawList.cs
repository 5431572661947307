using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Drawing;

/// All graphics of a stage in drawing order, used for drawing and for finding what a touch hits.
sealed class DrawList(Stage stage)
{
    /// The most by which a graphic may be drawn outside of its rectangle.
    public const float Overhang = 40;
    static readonly Comparison<Layer> order = (one, other) => one.Turn.CompareTo(other.Turn);
    readonly List<Layer> layers = [];
    readonly List<Shown> shown = [];

    public int Count => shown.Count;
    public Shown this[int index] => shown[index];

    public void Rebuild()
    {
        shown.Clear();
        Add(stage.Root, View.Plain);
    }

    /// Adds the graphics of an object and everything inside it to the list, in the drawing order of their canvases. A canvas that is a group is added as a
    /// unit: the canvases inside are only sorted among themselves.
    void Add(SceneObject top, View view)
    {
        var first = layers.Count;
        FindLayers(top, view, top);
        var end = layers.Count;
        CollectionsMarshal.AsSpan(layers)[first..end].Sort(order);
        for (var i = first; i < end; i++)
        {
            var (canvas, parentView, _) = layers[i];
            if (canvas.IsGroup && canvas.Object != top) Add(canvas.Object, parentView);
            else AddGraphics(canvas.Object, parentView);
        }
        layers.RemoveRange(first, end - first);
    }

    /// Collects the canvases of a branch. An invisible canvas hides those inside.
    void FindLayers(SceneObject parent, View view, SceneObject top)
    {
        if (!parent.IsActive || parent.Graphics == 0) return;
        if (parent.Get<Canvas>() is { } canvas)
        {
            if (!canvas.IsOn || !canvas.Visible) return;
            var isOwnGroup = canvas.IsGroup && parent == top;
            if (canvas.IsInline && !isOwnGroup) return;
            layers.Add(new(canvas, view, isOwnGroup ? default : (canvas.Layer, canvas.Order, layers.Count)));
            if (canvas.IsGroup && !isOwnGroup) return;
        }
        view = Inside(parent, Through(parent, view));
        for (var i = 0; i < parent.Children.Count; i++) FindLayers(parent.Children[i], view, top);
    }

    void AddGraphics(SceneObject parent, View view)
    {
        view = Through(parent, view);
        if (view.Occlusion is null) AddOwnGraphics(parent, InWindow(parent, view));
        view = Inside(parent, view);
        for (var i = 0; i < parent.Children.Count; i++)
        {
            if (parent.Children[i] is not { ActiveSelf: true, Graphics: > 0 } child) continue;
            if (child.Get<Canvas>() is not { } canvas) AddGraphics(child, view);
            else if (canvas is { IsGroup: true, IsInline: true }) Add(child, view);
        }
    }

    void AddOwnGraphics(SceneObject parent, View view)
    {
        if (!IsNear(view)) return;
        for (var i = 0; i < parent.Components.Count; i++)
            if (parent.Components[i] is Graphic { IsOn: true } graphic) shown.Add(new(graphic, view));
    }

    static View InWindow(SceneObject parent, View view) => parent.FillsWindow
        ? view with { Room = new(view.Room.World, parent.VisibleSize, -parent.Pivot * parent.VisibleSize) } : view;

    static View Through(SceneObject parent, View view)
    {
        view = view with { Room = view.Room.Around(parent) };
        if (view.Occlusion?.Excluded.Contains(parent) == true) view = view with { Occlusion = null };
        for (var i = 0; i < parent.Components.Count; i++)
            view = parent.Components[i] switch
            {
                Occlusion { IsOn: true } occlusion => view with { Occlusion = view.Occlusion ?? occlusion },
                Canvas { IsUnclipped: true } => view with { Clip = null },
                Camera { IsOn: true } camera => view with { Camera = camera },
                SubtreeRenderTransform { IsOn: true } renderTransform => renderTransform.Change(view),
                _ => view,
            };
        return view;
    }

    /// The inherited drawing state for the object's children, such as camera and clipping. If the object has a viewport, that clips the children, but not
    /// other components of the object.
    View Inside(SceneObject parent, View view)
    {
        if (parent.Get<Viewport>() is null) return view;
        var place = stage.Bounds(InWindow(parent, view));
        return view with { Clip = view.Clip is { } outer ? SKRect.Intersect(outer, place) : place };
    }

    bool IsNear(View view)
        => view.Clip is not { } clip || SKRect.Inflate(clip, Overhang, Overhang).IntersectsWith(stage.Bounds(view));

    readonly record struct Layer(Canvas Canvas, View Around, (SortingLayer Layer, int Order, int Place) Turn);
}
