using Engine.Drawing;

namespace Engine.Layout;

/// Tells whether there is more to see than the stage, at first and whenever that changes.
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
