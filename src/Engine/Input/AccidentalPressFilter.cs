using System.Numerics;

namespace Engine.Input;

/// Ignores accidental presses at the place of the last press. For a moment after something was pressed, opened or closed there, nothing else can be pressed and
/// nothing bought. A player who clicks on and on there can't pay another price until he pauses. All presses by keyboard count as the same place.
sealed class AccidentalPressFilter(FrameLoop loop, TouchDispatcher touchDispatcher)
{
    /// In seconds: how long a change at this place is too new to be pressed, and how long a pause ends repeated clicks.
    const double Moment = .4, Pause = 1.4;
    const float SamePlace = 32;

    (object? Target, object? Cost) pressed;
    Vector2? place;

    /// When something was last pressed, opened or closed at this place, and when the player last pressed there again without a pause.
    double changed, repeated;

    /// Called in each frame. If the control that was pressed last has disappeared, or input is blocked, restarts the short time in which a press at the same
    /// place counts as accidental.
    public void Watch()
    {
        var isGone = pressed.Target is Component { IsOn: false };
        if (isGone) pressed = default;                            // otherwise its whole screen would stay in memory
        if (isGone || touchDispatcher.IsLocked) changed = loop.UnscaledTime;
    }

    /// True if the press must be ignored because it was probably accidental. Must be called exactly once for each press, since it also remembers the press.
    public bool Ignores(object? target, Vector2 point = default)
    {
        var cost = (target as Button)?.Cost;
        var isOther = !pressed.Equals((target, cost));
        var isTooSoon = (isOther || cost is not null) && IsWithin(Moment, Math.Max(changed, (target as Component)?.ActiveSince ?? 0));

        // A single press on something else doesn't count, since a player who has closed a reward may want to buy the next one soon.
        var isOnAndOn = isOther && cost is not null && IsWithin(Pause, pressed.Target == target ? Math.Max(changed, repeated) : repeated);
        var isIgnored = IsSamePlace(point) && (isTooSoon || isOnAndOn);
        if (isIgnored && isOnAndOn) ((Button)target!).StartCooldown(Pause);
        CountRepeat(point);
        if (!isIgnored) (pressed, changed) = ((target, cost), loop.UnscaledTime);
        place = point;
        return isIgnored;
    }

    /// Remembers whether the player clicks on and on. Also called for presses on a locked stage, which have no other effect.
    public void CountRepeat(Vector2 point)
        => repeated = IsSamePlace(point) && IsWithin(Pause, Math.Max(changed, repeated)) ? loop.UnscaledTime : double.NegativeInfinity;

    /// Forgets the position of the last press, so that the next one isn't ignored as accidental.
    public void Reset() => place = null;

    bool IsSamePlace(Vector2 point) => place is { } last && Vector2.Distance(point, last) < SamePlace;

    /// True if fewer than this number of seconds have passed since the given time. One frame is added, since a press may have been made at the start of the
    /// last frame.
    bool IsWithin(double seconds, double since) => touchDispatcher.FiltersPresses && loop.UnscaledTime - since < seconds + loop.UnscaledDelta;
}
