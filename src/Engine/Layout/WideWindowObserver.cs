using Engine.Drawing;

namespace Engine.Layout;

/// Calls back at first and on each change with whether the window is wider than the stage, the area in its centre for which the screens are designed.
public sealed class WideWindowObserver : Component, ILayout
{
    bool? wasWide;

    public required Action<bool> Changed { get; init; }

    public void LayOut()
    {
        var isWide = this.WindowSize.X > this.StageSize.X;
        if (isWide == wasWide) return;
        wasWide = isWide;
        Changed(isWide);
    }
}
