using SkiaSharp;

namespace Engine.Drawing;

/// Base class of components that transform how their whole branch is drawn.
public abstract class SubtreeRenderTransform : Component
{
    /// The next transform around this one. Valid while a frame is drawn.
    internal SubtreeRenderTransform? Outer => View.Lens;

    /// The drawing state that the component's own object inherits from its parents, such as camera and clipping.
    internal View View { get; private set; }

    protected abstract bool IsIdentity { get; }

    /// Applies the transformation to everything drawn until it is closed. `place` is the component's rectangle on the stage.
    internal abstract void Open(SKCanvas canvas, SKMatrix place);
    internal abstract void Close(SKCanvas canvas, SKMatrix place);

    internal virtual View Change(View view)
    {
        if (IsIdentity) return view;
        View = view;
        return view with { Lens = this };
    }

    internal bool IsAround(SubtreeRenderTransform? inner)
    {
        while (inner is not null && inner != this) inner = inner.Outer;
        return inner == this;
    }
}
