using System.Numerics;
using Engine.Drawing;
using Infrastructure.Waiting;

namespace Engine.Animation;

/// Small animations that need no clip: values along a curve, and fades.
public static class AnimationUtils
{
    const float ShortestFade = .01f;

    public static Func<CancellationToken, Task> LerpBetweenValueRoutine(float a, float b, float time, Action<float> onLerp, Curve animationCurve)
        => token => Follow(animationCurve, time, share => onLerp(float.Lerp(a, b, share)), token);

    public static Func<CancellationToken, Task> LerpBetweenValueRoutine(
        Vector2 a, Vector2 b, float time, Action<float, float> onLerp, Curve animationCurve)
        => token => Follow(animationCurve, time, share => onLerp(float.Lerp(a.X, b.X, share), float.Lerp(a.Y, b.Y, share)), token);

    /// Calls step once per frame, beginning with this one, with the share of the time that has passed. The last call gets 1.
    public static Task Over(float seconds, Action<float> step, CancellationToken token = default, bool unscaled = false)
        => Over(FrameSchedulerProvider.Current, seconds, step, token, unscaled);

    static Task Over(IFrameScheduler frameScheduler, float seconds, Action<float> step, CancellationToken token, bool unscaled)
    {
        var elapsed = 0f;
        return frameScheduler.Until(() =>
        {
            elapsed += unscaled ? frameScheduler.UnscaledDelta : frameScheduler.Delta;
            step(seconds > 0 ? Math.Min(1, elapsed / seconds) : 1);
            return elapsed >= seconds;
        }, token);
    }

    /// Fades a group. A new fade stops the running one, whose cancellation the caller keeps. The group takes no touches until it is fully visible.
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
        await Over(group.Object.Scene!.Loop, duration, share => group.Alpha = float.Lerp(start, target, Curve.Soft.At(share)), token, unscaled: true);
        group.Alpha = target;
        group.Enabled = Math.Abs(1 - target) > 1e-6f;
    }

    static Task Follow(Curve curve, float time, Action<float> step, CancellationToken token)
        => Over(time, share => step(Math.Clamp(curve.At(share), 0, 1)), token);
}
