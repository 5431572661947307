using System.Numerics;
using Engine;
using Engine.Input;

namespace Game.Kit;

/// Makes a button smaller while it is pressed, with a spring effect afterwards. Only runs while something changes.
public sealed class ButtonPressAnimation(Button button) : Component, IUpdate
{
    const float Down = .08f, Back = .16f, Depth = .05f, Overshoot = 1.7f;
    Vector2 size, shown;
    float depth, start, time;
    bool isAtRest = true;

    public void Update()
    {
        time += Loop.UnscaledDelta;
        var (seconds, goal) = button.IsPressed ? (Down, Depth) : (Back, 0);
        var remaining = Math.Min(time / seconds, 1) - 1;
        var distance = button.IsPressed ? 1 - remaining * remaining : 1 + remaining * remaining * ((Overshoot + 1) * remaining + Overshoot);
        depth = float.Lerp(start, goal, distance);
        Show();
        if (button.IsPressed || remaining < 0) return;
        isAtRest = true;
        Enabled = false;
    }

    protected override void OnCreate()
    {
        button.PressChanged += Begin;
        Enabled = false;
    }

    protected override void OnDisable()
    {
        if (isAtRest) return;
        isAtRest = true;
        start = depth = 0;
        Show();
    }

    void Begin()
    {
        if (isAtRest) size = shown = Object.Scale;
        (start, time, isAtRest) = (depth, 0, false);
        Enabled = true;
    }

    /// Applies the press animation to the button's scale, which may have changed meanwhile, for example with the size of the window.
    void Show()
    {
        if (Object.Scale != shown) size = Object.Scale;
        Object.Scale = shown = size * (1 - depth);
    }
}
