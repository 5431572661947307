using System.Numerics;

namespace Engine.Layout;

/// A ground on the lower edge of its parent is seen from closer where it would end below the upper one.
public sealed class CoverHeightScaler : Component, ILayout
{
    public void LayOut() => Object.Scale = new Vector2(Math.Max(1, (Object.Parent!.Size.Y - Object.Position.Y) / Object.Size.Y));
}
