/*
 * Moves value from start to goal in Update, while Show turns it into a share of most for the bar.
 * A null time means that no animation runs.
 */
using Engine;
using Engine.Animation;
using Game.Kit;

namespace Game.Widgets.Sliders;

/// Changes the value of a progress bar with an animation of half a second, which starts when the bar is visible.
public sealed class AnimatedSlider : Component, IUpdate
{
    const float Seconds = .5f;
    float value, most = 1, start, goal;
    float? time;

    public required ProgressBar slider { get; init; }
    public bool smoothStep { get; init; }

    /// <summary>
    /// Starts from the value reached so far, so a new goal during an animation causes no jump.
    /// </summary>
    public void SetValueAnimated(float value) => (start, goal, time) = (this.value, value, 0);

    public void SetValue(float value)
    {
        (this.value, time) = (value, null);
        Show();
    }

    public void SetMaxValue(float value)
    {
        most = value;
        Show();
    }

    public void Update()
    {
        if (time is not { } elapsed) return;
        elapsed = Math.Min(elapsed + Loop.UnscaledDelta, Seconds);
        time = elapsed < Seconds ? elapsed : null;
        value = float.Lerp(start, goal, (smoothStep ? Curve.Soft : Curve.Straight).At(elapsed / Seconds));
        Show();
    }

    protected override void OnDisable()
    {
        // Ends an unfinished animation at its goal.
        if (time is not null) SetValue(goal);
    }

    /// <summary>
    /// A maximum of 0 gives an empty bar instead of a division by zero.
    /// </summary>
    void Show() => slider.Part = most > 0 ? Math.Clamp(value / most, 0, 1) : 0;
}
