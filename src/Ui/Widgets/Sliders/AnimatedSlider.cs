using Engine;
using Engine.Animation;
using Game.Kit;

namespace Game.Widgets.Sliders;

/// Leads a slider to another value in half a second.
public sealed class AnimatedSlider : Component, IUpdate
{
    const float Seconds = .5f;
    float start, goal;
    float? time;

    public required Slider slider { get; init; }
    public bool smoothStep { get; init; }

    public void SetValueAnimated(float value)
    {
        if (IsOn) (start, goal, time) = (slider.Value, value, 0);
    }

    public void SetValue(float value)
    {
        time = null;
        slider.Value = value;
    }

    public void SetMaxValue(float value) => slider.Most = value;

    public void Update()
    {
        if (time is not { } elapsed) return;
        elapsed = Math.Min(elapsed + Loop.UnscaledDelta, Seconds);
        time = elapsed < Seconds ? elapsed : null;
        slider.Value = float.Lerp(start, goal, (smoothStep ? Curve.Soft : Curve.Straight).At(elapsed / Seconds));
    }

    protected override void OnDisable() => time = null;
}
