using System.Numerics;

namespace Engine.Input;

/// What opens takes no press that was meant for what stood there before: nobody presses something else at the same place, or with the same key,
/// until he can have seen it. A button that takes something offers the next deed at once, at another price: that counts as new, too.
/// But whoever presses on and on means what is there now. Only what takes something, and has come meanwhile or offers something else since,
/// waits until he pauses: he may want to hurry a show, or more of the same.
sealed class Reflex(FrameLoop loop, Touches touches)
{
    const int MostStrays = 2;
    const float SamePlace = 32;
    object? taker;                                                // or this, once it is no more
    Vector2 place;
    double since = double.NegativeInfinity, begun, last = double.NegativeInfinity;
    bool isGone;
    int strays;

    /// Once a frame. What comes only when the taker has gone, or when the stage is free again, isn't seen any earlier.
    public void Watch()
    {
        if (touches.IsLocked && IsFresh(since)) since = loop.UnscaledTime;
        if (taker is not Component { IsOn: false } part) return;
        if (!isGone) (isGone, since) = (true, loop.UnscaledTime);
        if (!part.IsAlive) taker = this;                          // it would keep its whole screen in memory
    }

    public bool IsHasty(object? next, Vector2 point = default) => IsEager(next, point) || taker is not null && IsNew(next) && IsThere(point)
        && (IsFresh(since) || next is Component part && IsFresh(part.OnSince));

    public bool IsStray(object? next, Vector2 point = default)
    {
        var isStray = IsEager(next, point) || IsHasty(next, point) && strays < MostStrays;
        if (!IsOnAndOn(point)) begun = loop.UnscaledTime;
        last = loop.UnscaledTime;
        if (isStray) strays++;
        else
        {
            if (!IsNew(next) || !IsFresh(since)) strays = 0;
            (taker, isGone) = (next, false);
        }
        (place, since) = (point, loop.UnscaledTime);
        return isStray;
    }

    /// Whatever is pressed next is meant.
    public void Forget() => taker = null;

    bool IsEager(object? next, Vector2 point) => IsOnAndOn(point) && next is Button { IsTaking: true } button && button.NewSince >= begun;
    bool IsOnAndOn(Vector2 point) => IsThere(point) && IsFresh(last + touches.ReflexTime);
    bool IsThere(Vector2 point) => Vector2.Distance(point, place) < SamePlace;
    bool IsNew(object? next) => taker != next || next is Button { IsTaking: true };

    /// A press may have waited for as long as the last frame took.
    bool IsFresh(double moment) => touches.ReflexTime > 0 && loop.UnscaledTime - moment < touches.ReflexTime + loop.UnscaledDelta;
}
