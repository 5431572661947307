using Engine;
using Engine.Drawing;
using Game.Bars;

namespace Game.Explore.Hud;

/// Shows a currency bar only while it is counting to a new amount, and shortly afterwards.
sealed class CountingCurrencyBarFader(CurrencyBar bar) : Component, IUpdate
{
    const float StaySeconds = 1, FadeSeconds = .3f;
    readonly Group group = new() { Alpha = 0, BlocksTouches = false };
    float secondsLeft;

    public void Update()
    {
        secondsLeft = bar.PlayerStatText is { IsCounting: true } ? StaySeconds : secondsLeft - Loop.UnscaledDelta;
        group.Alpha = Math.Clamp(secondsLeft / FadeSeconds, 0, 1);
    }

    protected override void OnCreate() => Object.Add(group);
}
