using Engine;
using Engine.Animation;

namespace Game.Widgets.Colors;

public static class AnimationHelper
{
    /// For a component to run: from one size to another, softly, in a second divided by the multiplier.
    public static Func<CancellationToken, Task> SmoothObjectScale(float from, float to, SceneObject transform, float durationMultiplier)
        => token => AnimationUtils.Over(1 / durationMultiplier, share => transform.Scale = new(float.Lerp(from, to, Curve.Soft.At(share))), token);
}
