using System.Numerics;

namespace Engine.Layout;

/// Scales a background up, from its parent's lower edge, until it covers the parent's height.
public sealed class CoverHeightScaler : Component, ILayout
{
    public void LayOut() => Object.Scale = new Vector2(Math.Max(1, (Object.Parent!.Size.Y - Object.Position.Y) / Object.Size.Y));
}
