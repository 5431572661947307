using System.Numerics;
using Engine;
using Engine.Animation;

namespace Game.Spare;

public static class AnimationHelper
{
    /// For a component to run: from one size to another, softly, in a second divided by the multiplier.
    public static Func<CancellationToken, Task> SmoothObjectScale(float from, float to, SceneObject transform, float durationMultiplier)
        => token => AnimationUtils.Over(1 / durationMultiplier,
            share => transform.Scale = new(float.Lerp(from, to, Curve.Soft.At(share))), token, unscaled: true);

    /// The same for a place and a size, at so many ways a second.
    public static Func<CancellationToken, Task> ScaleAnimation(
        SceneObject transform, Vector2 startPosition, Vector2 endPosition, Vector2 startScale, Vector2 endScale, float speed)
        => token => AnimationUtils.Over(1 / speed, share =>
        {
            transform.WorldPosition = Vector2.Lerp(startPosition, endPosition, share);
            transform.Scale = Vector2.Lerp(startScale, endScale, share);
        }, token, unscaled: true);
}
