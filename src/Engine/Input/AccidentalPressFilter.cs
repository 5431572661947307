using System.Numerics;

namespace Engine.Input;

/// What opens takes no press that was meant for what stood there before: nobody presses something else at the same place, or with the same key,
/// until he can have seen it. A button that takes something offers the next deed at once, at another price: that counts as new, too.
/// But whoever presses on and on means what is there now, unless it takes something and he began on something else, or on another offer:
/// he may want to hurry a show, or more of the same. So it rests until he pauses. One press is no row yet: who has looked at a prize
/// and closes it may soon want the next one.
sealed class AccidentalPressFilter(FrameLoop loop, TouchDispatcher touchDispatcher)
{
    const int MostStrays = 2;
    const float SamePlace = 32;

    /// In reflex times. The first, as long as a double click may take, is enough after a single press, the other after a row of them.
    const double ShortPause = 1.2, Pause = 3.5;

    object? taker;                                                // or this, once it is no more
    Vector2 place;
    double since = double.NegativeInfinity, begun, last = double.NegativeInfinity;
    bool isGone, isMeant;
    int strays, row;

    /// Once a frame. What comes only when the taker has gone, or when the stage is free again, isn't seen any earlier.
    public void Watch()
    {
        if (touchDispatcher.IsLocked && IsFresh(since)) since = loop.UnscaledTime;
        if (taker is not Component { IsOn: false } part) return;
        if (!isGone) (isGone, since) = (true, loop.UnscaledTime);
        if (!part.IsAlive) taker = this;                          // it would keep its whole screen in memory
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

    /// Whatever is pressed next is meant.
    public void Forget() => (isMeant, last) = (true, double.NegativeInfinity);

    /// A press on a locked stage means the same when it comes again, but it belongs to its row.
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

    /// A press may have waited for as long as the last frame took.
    bool IsFresh(double moment, double times = 1)
        => touchDispatcher.AccidentalPressTime > 0 && loop.UnscaledTime - moment < times * touchDispatcher.AccidentalPressTime + loop.UnscaledDelta;
}
