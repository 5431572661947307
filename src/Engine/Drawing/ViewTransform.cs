using SkiaSharp;

namespace Engine.Drawing;

/// Changes how its whole branch is seen.
public abstract class ViewTransform : Component
{
    /// The next one around it, as long as a frame is drawn.
    internal ViewTransform? Outer => View.Lens;

    /// How its own object is seen.
    internal View View { get; private set; }

    protected abstract bool IsClear { get; }

    /// Whatever is drawn until it closes is seen through it. The place is that of its object's rectangle on the stage.
    internal abstract void Open(SKCanvas canvas, SKMatrix place);
    internal abstract void Close(SKCanvas canvas, SKMatrix place);

    internal virtual View Change(View view)
    {
        if (IsClear) return view;
        View = view;
        return view with { Lens = this };
    }

    internal bool IsAround(ViewTransform? inner)
    {
        while (inner is not null && inner != this) inner = inner.Outer;
        return inner == this;
    }
}
