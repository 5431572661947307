using System.Numerics;

namespace Engine.Input;

/// Ignores accidental presses, each compared with the last one at the same place or with the same key. Nothing can be pressed for a moment after it has
/// appeared or has cost something, and during rapid presses no button with another price, until the player pauses.
sealed class AccidentalPressFilter(FrameLoop loop, TouchDispatcher touchDispatcher)
{
    /// In seconds.
    const double Moment = .4, Pause = 1.4;
    const float SamePlace = 32;
    static readonly Vector2 nowhere = new(float.PositiveInfinity);

    (object? Target, object? Cost) pressed;
    Vector2 place = nowhere;
    double changed, last, beforeLast;

    /// Called once per frame. Whatever was below the last target, or appeared while the stage was locked, only becomes clickable now.
    public void Watch()
    {
        var isGone = pressed.Target is Component { IsOn: false };
        if (isGone) pressed = default;                            // otherwise its whole screen would stay in memory
        if (isGone || touchDispatcher.IsLocked) changed = loop.UnscaledTime;
    }

    public bool IsAccidental(object? target, Vector2 point = default) => IsRapid(target, point) || IsSamePlace(point)
        && (IsOther(target) || CostOf(target) is not null) && IsWithin(Moment, Math.Max(changed, (target as Component)?.OnSince ?? 0));

    /// Must be called once for each press. True if the press must be ignored.
    public bool Ignores(object? target, Vector2 point = default)
    {
        var isAccidental = IsAccidental(target, point);
        if (IsRapid(target, point)) ((Button)target!).Rest(Pause);
        if (!isAccidental) (pressed, changed) = ((target, CostOf(target)), loop.UnscaledTime);
        (place, last, beforeLast) = (point, loop.UnscaledTime, IsSamePlace(point) ? last : double.NegativeInfinity);
        return isAccidental;
    }

    /// Accepts the next press, whatever it hits.
    public void Reset() => place = nowhere;

    /// A single press before isn't rapid: a player who has closed a reward may want to buy the next one soon.
    bool IsRapid(object? target, Vector2 point) => CostOf(target) is not null && IsOther(target) && IsSamePlace(point) && IsWithin(Pause, last)
        && (pressed.Target == target || last - beforeLast < Pause);

    bool IsSamePlace(Vector2 point) => Vector2.Distance(point, place) < SamePlace;
    bool IsOther(object? target) => !pressed.Equals((target, CostOf(target)));
    static object? CostOf(object? target) => (target as Button)?.Cost;

    /// The press may have been made at the start of the last frame.
    bool IsWithin(double seconds, double since) => touchDispatcher.FiltersPresses && loop.UnscaledTime - since < seconds + loop.UnscaledDelta;
}
