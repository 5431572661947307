using Engine;
using Engine.Audio;
using Engine.Input;

namespace Game.Kit;

/// A button with different actions for a short and a long press.
public sealed class LongPressButton : Button, IUpdate, ILongPressHandler
{
    const double Long = .5;
    double? heldSince;

    public event Action? LongPressed;

    public void OnLongPress()
    {
        if (!Interactable || LongPressed is not { } action) return;
        Object.Get<ClickSound>()?.Play();
        action();
    }

    public void Update()
    {
        heldSince = IsPressed && LongPressed is not null ? heldSince ?? Loop.UnscaledTime : null;     // the current frame may have begun before the press
        if (heldSince is not { } since || Loop.UnscaledTime < since + Long) return;
        OnUp(default, inside: false);
        OnLongPress();
    }
}
