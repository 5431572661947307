using Engine;
using Engine.Input;

namespace Game.Kit;

/// A tap does one thing, holding it another.
public sealed class LongPressButton : Button, IUpdate, ILongPressHandler
{
    const double Long = .5;
    double heldFor;

    public event Action? LongPressed;

    public void OnLongPress()
    {
        if (Interactable) LongPressed?.Invoke();
    }

    public void Update()
    {
        heldFor = IsPressed && LongPressed is not null ? heldFor + Loop.UnscaledDelta : 0;
        if (heldFor < Long) return;
        OnUp(default, inside: false);
        OnLongPress();
    }
}
