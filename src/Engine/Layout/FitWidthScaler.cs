using System.Numerics;

namespace Engine.Layout;

/// Scales its object to the width of its parent.
public sealed class FitWidthScaler : Component, ILayout
{
    public void LayOut() => Object.Scale = new Vector2(Object.Parent!.Size.X / Object.Size.X);
}
