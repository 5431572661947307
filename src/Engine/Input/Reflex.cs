using System.Numerics;

namespace Engine.Input;

/// What opens takes no press that was meant for what stood there before: nobody presses something else at the same place, or with the same key,
/// until he can have seen it. But whoever presses on and on means what is there now.
sealed class Reflex(FrameLoop loop, Touches touches)
{
    const int MostStrays = 2;
    const float SamePlace = 32;
    object? taker;                                                // or this, once it is no more
    Vector2 place;
    double since = double.NegativeInfinity;
    bool isGone;
    int strays;

    bool IsFresh => loop.UnscaledTime - since < touches.ReflexTime;

    /// Once a frame. What comes only when the taker has gone, or when the stage is free again, isn't seen any earlier.
    public void Watch()
    {
        if (touches.IsLocked && IsFresh) since = loop.UnscaledTime;
        if (taker is not Component { IsOn: false } part) return;
        if (!isGone) (isGone, since) = (true, loop.UnscaledTime);
        if (!part.IsAlive) taker = this;                          // it would keep its whole screen in memory
    }

    public bool IsHasty(Vector2 point = default) => IsFresh && Vector2.Distance(point, place) < SamePlace;

    public bool IsStray(object? next, Vector2 point = default)
    {
        var isHasty = IsHasty(point);
        (place, since) = (point, loop.UnscaledTime);
        if (!isHasty) strays = 0;
        if (isHasty && taker is not null && taker != next && strays++ < MostStrays) return true;
        (taker, isGone) = (next, false);
        return false;
    }

    /// Whatever is pressed next is meant.
    public void Forget() => taker = null;
}
