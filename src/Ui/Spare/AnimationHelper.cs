using System.Numerics;
using Engine;
using Engine.Animation;

namespace Game.Spare;

public static class AnimationHelper
{
    /// Returns an animation that changes the scale smoothly. It takes one second, divided by durationMultiplier.
    public static Func<CancellationToken, Task> SmoothObjectScale(float from, float to, SceneObject transform, float durationMultiplier)
        => token => AnimationUtils.Over(1 / durationMultiplier,
            share => transform.Scale = new(float.Lerp(from, to, Curve.Soft.At(share))), token, unscaled: true);

    /// Returns an animation that moves and scales the object from the start values to the end values. It takes one second, divided by `speed`.
    public static Func<CancellationToken, Task> ScaleAnimation(
        SceneObject transform, Vector2 startPosition, Vector2 endPosition, Vector2 startScale, Vector2 endScale, float speed)
        => token => AnimationUtils.Over(1 / speed, share =>
        {
            transform.WorldPosition = Vector2.Lerp(startPosition, endPosition, share);
            transform.Scale = Vector2.Lerp(startScale, endScale, share);
        }, token, unscaled: true);
}
