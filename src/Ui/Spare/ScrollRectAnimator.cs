using Engine;
using Engine.Input;

namespace Game.Spare;

/// Scrolls a horizontal list to several positions, one after another.
public sealed class ScrollRectAnimator : Component, IUpdate
{
    readonly Queue<float> animationQueue = [];
    float start, time;

    public required Scroll ScrollRect { get; init; }

    /// The duration of scrolling to one position, in seconds.
    public float duration { get; init; } = .3f;

    /// Scrolls to a position between 0 (left) and 1 (right), after the previous movements have ended.
    public void QueueAnimation(float targetPosition) => animationQueue.Enqueue(targetPosition);

    public void ResetRectPosition()
    {
        animationQueue.Clear();
        time = 0;
        MoveTo(0);
    }

    public void Update()
    {
        if (!animationQueue.TryPeek(out var target)) return;
        if (time == 0) start = ScrollRect.Normalized.X;
        time += Loop.UnscaledDelta;
        MoveTo(time < duration ? float.Lerp(start, target, time / duration) : target);
        if (time < duration) return;
        animationQueue.Dequeue();
        time = 0;
    }

    void MoveTo(float x) => ScrollRect.Normalized = ScrollRect.Normalized with { X = x };
}
