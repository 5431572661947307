using System.Numerics;

namespace Engine.Input;

/// Ignores accidental presses that follow another one at the same position. A control that has just appeared there, or a button that has just cost something,
/// can't be pressed for a moment. After several rapid presses, a button with a new price only reacts when the player has paused. All presses by keyboard
/// count as the same position.
sealed class AccidentalPressFilter(FrameLoop loop, TouchDispatcher touchDispatcher)
{
    /// In seconds. Moment: how long a control that has just appeared ignores a press at the same position. Pause: how long the player must wait after several
    /// rapid presses.
    const double Moment = .4, Pause = 1.4;
    const float SamePlace = 32;
    static readonly Vector2 nowhere = new(float.PositiveInfinity);

    (object? Target, object? Cost) pressed;
    Vector2 place = nowhere;
    double changed, last, beforeLast;

    /// Called in each frame. If the control that was pressed last has disappeared, or input is blocked, restarts the short time in which a press at the same
    /// place counts as accidental.
    public void Watch()
    {
        var isGone = pressed.Target is Component { IsOn: false };
        if (isGone) pressed = default;                            // otherwise its whole screen would stay in memory
        if (isGone || touchDispatcher.IsLocked) changed = loop.UnscaledTime;
    }

    public bool IsAccidental(object? target, Vector2 point = default) => IsRapid(target, point) || IsSamePlace(point)
        && (IsOther(target) || CostOf(target) is not null) && IsWithin(Moment, Math.Max(changed, (target as Component)?.OnSince ?? 0));

    /// True if the press must be ignored because it was probably accidental. Must be called exactly once for each press, since it also remembers the press.
    public bool Ignores(object? target, Vector2 point = default)
    {
        var isAccidental = IsAccidental(target, point);
        if (IsRapid(target, point)) ((Button)target!).StartCooldown(Pause);
        if (!isAccidental) (pressed, changed) = ((target, CostOf(target)), loop.UnscaledTime);
        (place, last, beforeLast) = (point, loop.UnscaledTime, IsSamePlace(point) ? last : double.NegativeInfinity);
        return isAccidental;
    }

    /// Called for a press while the stage is locked. The press has no effect, but prolongs a series of rapid presses at the same place, during which buttons
    /// with another price are ignored.
    public void Miss(Vector2 point)
    {
        if (IsSamePlace(point) && IsWithin(Pause, last)) (last, beforeLast) = (loop.UnscaledTime, loop.UnscaledTime - (last - beforeLast));
    }

    /// Forgets the position of the last press, so that the next one isn't ignored as accidental.
    public void Reset() => place = nowhere;

    /// True if a press hits a button with a price during a series of rapid presses at the same place, and would therefore buy something by accident. A single
    /// earlier press on something else doesn't count, since a player who has closed a reward may want to buy the next one soon.
    bool IsRapid(object? target, Vector2 point) => CostOf(target) is not null && IsOther(target) && IsSamePlace(point) && IsWithin(Pause, last)
        && (pressed.Target == target || last - beforeLast < Pause);

    bool IsSamePlace(Vector2 point) => Vector2.Distance(point, place) < SamePlace;
    bool IsOther(object? target) => !pressed.Equals((target, CostOf(target)));
    static object? CostOf(object? target) => (target as Button)?.Cost;

    /// True if fewer than this number of seconds have passed since the given time. One frame is added, since a press may have been made at the start of the
    /// last frame.
    bool IsWithin(double seconds, double since) => touchDispatcher.FiltersPresses && loop.UnscaledTime - since < seconds + loop.UnscaledDelta;
}
