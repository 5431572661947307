using System.Numerics;
using Engine.Drawing;
using Infrastructure.Waiting;

namespace Engine.Animation;

/// The small animations that need no clip: values on a curve, and fades. A component runs the routines.
public static class AnimationUtils
{
    const float ShortestFade = .01f;

    public static Func<CancellationToken, Task> LerpBetweenValueRoutine(float a, float b, float time, Action<float> onLerp, Curve animationCurve)
        => token => Follow(animationCurve, time, share => onLerp(float.Lerp(a, b, share)), token);

    public static Func<CancellationToken, Task> LerpBetweenValueRoutine(
        Vector2 a, Vector2 b, float time, Action<float, float> onLerp, Curve animationCurve)
        => token => Follow(animationCurve, time, share => onLerp(float.Lerp(a.X, b.X, share), float.Lerp(a.Y, b.Y, share)), token);

    /// Once in each frame, at first at once: which share of the time is over. The last one is 1.
    public static async Task Over(float seconds, Action<float> step, CancellationToken token = default, bool unscaled = false)
    {
        for (var elapsed = 0f; elapsed < seconds; await Frames.Current.Next(token))
        {
            elapsed += unscaled ? Frames.Current.UnscaledDelta : Frames.Current.Delta;
            step(Math.Min(1, elapsed / seconds));
        }
    }

    /// One fade at a time: the cancellation, which the caller keeps, ends the one before where it is. Until it is seen in full, the
    /// group takes no touches.
    public static void StartFade(Group canvasGroup, float targetAlpha, float duration, ref CancellationTokenSource? fadeCancellation)
    {
        fadeCancellation?.Cancel();
        fadeCancellation?.Dispose();
        fadeCancellation = new();
        canvasGroup.Enabled = true;
        canvasGroup.BlocksTouches = canvasGroup.Interactable = false;
        _ = Fade(canvasGroup, targetAlpha, Math.Max(duration, ShortestFade), fadeCancellation.Token);
    }

    static async Task Fade(Group group, float target, float duration, CancellationToken token)
    {
        var start = group.Alpha;
        await Over(duration, share => group.Alpha = float.Lerp(start, target, Curve.Soft.At(share)), token);
        group.Alpha = target;
        group.Enabled = Math.Abs(1 - target) > 1e-6f;
    }

    static async Task Follow(Curve curve, float time, Action<float> step, CancellationToken token)
    {
        for (var elapsed = 0f; elapsed <= time; await Frames.Current.Next(token))
        {
            elapsed += Frames.Current.Delta;
            step(Math.Clamp(curve.At(time > 0 ? Math.Min(1, elapsed / time) : 1), 0, 1));
        }
    }
}
