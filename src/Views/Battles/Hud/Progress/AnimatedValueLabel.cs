/*
 * Animates the number in a label. AnimateToValue only records the start and the goal, Update moves
 * the number there over animationDuration, and SetValue ends the run or sets a value at once. Each
 * path writes through Show, which keeps shown equal to what the label displays.
 */
using Engine;
using Engine.Typography;
using Infrastructure.Formatting;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Battles.Hud.Progress;

/// A number that counts up or down to each new value. If it was hidden meanwhile, it continues when it becomes visible again.
public sealed class AnimatedValueLabel : Component, IUpdate
{
    float start, goal, shown, elapsed;

    public required Label label { get; init; }
    public float animationDuration { get; init; } = .5f;

    public static string GetText(float value) => ((long)Math.Round(value)).ToGameString(From10K, allowRounding: false);

    public void AnimateToValue(float newValue) => (start, goal, elapsed) = (shown, newValue, 0);
    public void ResetLabel() => SetValue(0);

    public void SetValue(float value)
    {
        start = goal = value;
        label.Object.Scale = new(1);
        Show(value);
    }

    public void Update()
    {
        // Equal start and goal mean that nothing is running; SetValue makes them equal to stop.
        if (start == goal) return;
        var time = (elapsed += Loop.UnscaledDelta) / animationDuration;
        label.Object.Scale = new(1 + .2f * MathF.Sin(Math.Min(time, 1) * MathF.PI));
        // Eases in and out. From 0 to 100, a quarter of the time gives 0.0625 * 2.5 = 0.156, shown
        // as 16.
        if (time >= 1) SetValue(goal);
        else Show(MathF.Ceiling(float.Lerp(start, goal, time * time * (3 - 2 * time))));
    }

    protected override void OnCreate() => Show(shown);

    void Show(float value) => label.Text = GetText(shown = value);
}
