using System.Numerics;

namespace Engine.Input;

/// Ignores presses that were meant for something else. When something new appears at the pressed place, or a button that costs something offers its next
/// purchase, presses there are ignored until the player can have noticed that. If he keeps pressing, they soon count again, except on a button that costs
/// something: it ignores him until he pauses.
sealed class AccidentalPressFilter(FrameLoop loop, TouchDispatcher touchDispatcher)
{
    const int MostStrays = 2;
    const float SamePlace = 32;

    /// The pause after which a press counts as a new decision, as a multiple of AccidentalPressTime. ShortPause, as long as a double click may take, is
    /// enough after a single press; Pause is needed after several quick ones.
    const double ShortPause = 1.2, Pause = 3.5;

    object? taker;                                                // the object that took the last press; this filter if that object was destroyed
    Vector2 place;
    double since = double.NegativeInfinity, begun, last = double.NegativeInfinity;
    bool isGone, isMeant;
    int strays, row;

    /// Called once per frame. Notes when the object that took the last press has disappeared, or when touches were still locked: the player can notice
    /// something new only after that.
    public void Watch()
    {
        if (touchDispatcher.IsLocked && IsFresh(since)) since = loop.UnscaledTime;
        if (taker is not Component { IsOn: false } part) return;
        if (!isGone) (isGone, since) = (true, loop.UnscaledTime);
        if (!part.IsAlive) taker = this;                          // otherwise a destroyed object would keep its whole screen in memory
    }

    public bool IsAccidental(object? next, Vector2 point = default) => IsEager(next, point) || !isMeant && taker is not null && IsNew(next) && IsThere(point)
        && (IsFresh(since) || next is Component part && IsFresh(part.OnSince));

    public bool IsStray(object? next, Vector2 point = default)
    {
        var isEager = IsEager(next, point);
        var isStray = isEager || IsAccidental(next, point) && strays < MostStrays;
        if (isEager) ((Button)next!).Rest(Pause * touchDispatcher.AccidentalPressTime);
        if (!IsOnAndOn(point)) (begun, row) = (loop.UnscaledTime, 0);
        row++;
        last = loop.UnscaledTime;
        if (isStray) strays++;
        else
        {
            if (!IsNew(next) || !IsFresh(since)) strays = 0;
            (taker, isGone, isMeant) = (next, false, false);
        }
        (place, since) = (point, loop.UnscaledTime);
        return isStray;
    }

    /// Lets the next press count, whatever it hits.
    public void Forget() => (isMeant, last) = (true, double.NegativeInfinity);

    /// Notes a press that is ignored because touches are locked. It counts as one of a series of quick presses. If it wasn't accidental, the next press
    /// isn't, either.
    public void Miss(Vector2 point)
    {
        if (IsOnAndOn(point)) last = loop.UnscaledTime;
        isMeant |= !IsAccidental(next: null, point);
    }

    bool IsEager(object? next, Vector2 point) => next is Button { IsTaking: true } button && IsOnAndOn(point)
        && (taker != next || button.NewSince >= begun) && (row > 1 || taker == next || IsFresh(last, ShortPause));

    bool IsOnAndOn(Vector2 point) => IsThere(point) && IsFresh(last, Pause);
    bool IsThere(Vector2 point) => Vector2.Distance(point, place) < SamePlace;
    bool IsNew(object? next) => taker != next || next is Button { IsTaking: true };

    /// True if this moment is less than AccidentalPressTime ago, multiplied by `times`. Adds the length of the last frame, for which the press may have
    /// waited.
    bool IsFresh(double moment, double times = 1)
        => touchDispatcher.AccidentalPressTime > 0 && loop.UnscaledTime - moment < times * touchDispatcher.AccidentalPressTime + loop.UnscaledDelta;
}
