using System.Numerics;

namespace Engine.Input;

/// Drops presses that can't be meant for what they reach. What has just come where the last press fell, or under the same key, takes none for a moment,
/// nor does a button that has just cost something. Whoever presses on and on there pays no other price until he pauses.
sealed class AccidentalPressFilter(FrameLoop loop, TouchDispatcher touchDispatcher)
{
    const float SamePlace = 32;
    static readonly Vector2 elsewhere = new(float.PositiveInfinity);

    /// In seconds: until a player has seen what is new, and until somebody who presses on and on has stopped.
    const double Moment = .4, Pause = 1.4;

    (object? Target, object? Cost) taken;
    Vector2 place = elsewhere;
    double changed, last, beforeLast;

    /// Once a frame. What comes only when the last target has gone, or when the stage is free again, isn't seen any earlier.
    public void Watch()
    {
        var isGone = taken.Target is Component { IsOn: false };
        if (isGone) taken = default;                              // it would keep its whole screen in memory
        if (isGone || touchDispatcher.IsLocked) changed = loop.UnscaledTime;
    }

    public bool IsAccidental(object? next, Vector2 point = default) => IsHurried(next, point) || IsThere(point)
        && (IsNew(next) || CostOf(next) is not null) && IsWithin(Moment, Math.Max(changed, (next as Component)?.OnSince ?? 0));

    /// Asked once for each press.
    public bool Drops(object? next, Vector2 point = default)
    {
        var isDropped = IsAccidental(next, point);
        if (IsHurried(next, point)) ((Button)next!).Rest(Pause);
        if (!isDropped) (taken, changed) = ((next, CostOf(next)), loop.UnscaledTime);
        (place, last, beforeLast) = (point, loop.UnscaledTime, IsThere(point) ? last : double.NegativeInfinity);
        return isDropped;
    }

    /// Whatever is pressed next is meant.
    public void Forget() => place = elsewhere;

    /// One press is no row yet: who has looked at a prize and closes it may soon want the next one.
    bool IsHurried(object? next, Vector2 point) => CostOf(next) is not null && IsNew(next) && IsThere(point) && IsWithin(Pause, last)
        && (taken.Target == next || last - beforeLast < Pause);

    bool IsThere(Vector2 point) => Vector2.Distance(point, place) < SamePlace;
    bool IsNew(object? next) => !taken.Equals((next, CostOf(next)));
    static object? CostOf(object? next) => (next as Button)?.Cost;

    /// A press may have waited for as long as the last frame took.
    bool IsWithin(double seconds, double since) => touchDispatcher.FiltersPresses && loop.UnscaledTime - since < seconds + loop.UnscaledDelta;
}
