namespace Engine.Layout;

/// Scales its object down if the stage, the visible area of the game, isn't high enough, so that more of the background stays visible.
public sealed class LowStageScaler : Component, ILayout
{
    const float FullFrom = 1400, Lowest = 1108, Smallest = .7f;

    public static float ScaleAt(float height) => float.Lerp(Smallest, 1, Math.Clamp((height - Lowest) / (FullFrom - Lowest), 0, 1));

    public void LayOut() => Object.Scale = new(ScaleAt(Object.Parent!.Size.Y));
}
