using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Screens.Tooltips;

namespace Game.Screens;

/// Finds and presses buttons for keys: Escape goes back, Enter and Space trigger the main action. Only considers buttons that the player could click.
public sealed class ScreenKeyboardHandler(IScreensStackManager stack, Stage stage, TouchDispatcher touchDispatcher, Keyboard keyboard)
{
    /// Presses the button for Escape. If there is none, presses the one for Enter, for example to continue a dialog or to collect a reward. False if there
    /// was nothing to press or close.
    public bool GoBack() => stack.TryCloseChoice() || Press(Find(Key.Escape) ?? Find(Key.Enter));

    /// Presses the main button of the open screen, as the Enter key does. Closes an open tooltip first, like a click would do. `ground` contains the buttons
    /// that can be pressed while no screen is open.
    public void Confirm(SceneObject? ground = null)
    {
        if (stack.TopScreen is InfoTooltipView tooltip) tooltip.Close();
        if ((FindPointedAt() ?? Find(Key.Enter) ?? FindDefault(ground)) is { } button && keyboard.IsMeantFor(button)) button.Press();
    }

    /// Finds the button that a key presses. Null if there is none. If there are several clickable ones, returns the last one, which is above the others.
    public Button? Find(Key shortcut)
        => stage.Root.GetAll<Button>(includeInactive: false)
            .LastOrDefault(button => button.Shortcut == shortcut && IsOnTop(button) && touchDispatcher.CanClick(button));

    /// Finds the button at which a tutorial hand points. The Enter key presses it before any other button. Buttons with a price are excluded, unless they are
    /// the screen's default button.
    Button? FindPointedAt() => stage.Root.GetAll<PointingHand>(includeInactive: false).Select(hand => hand.Object.GetInParents<Button>())
        .LastOrDefault(button => button is { Cost: null } or { IsDefault: true } && IsOnTop(button) && touchDispatcher.CanClick(button));

    Button? FindDefault(SceneObject? ground) => (stack.TopScreen?.Object ?? ground)?.GetAll<Button>(includeInactive: false)
        .FirstOrDefault(button => button.IsDefault && touchDispatcher.CanClick(button));

    /// True if no other screen covers the one with the button.
    bool IsOnTop(Button button)
        => stack.TopScreen is not { IsOn: true } top || button.Object.IsInside(top.Object) || button.Object.GetInParents<PresentableScreen>() is null;

    static bool Press(Button? button)
    {
        button?.Press();
        return button is not null;
    }
}
