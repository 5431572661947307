using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Art;
using Game.Kit;
using Game.Screens.Tooltips;

namespace Game.Screens;

/// Finds and presses buttons for keys: Escape goes back, Enter and Space trigger the main action. Only considers buttons that the player could click.
public sealed class ScreenKeyboardHandler(IScreensStackManager stack, Stage stage, TouchDispatcher touchDispatcher, Keyboard keyboard)
{
    /// If there is no button for Escape, presses the one for Enter, for example to continue a dialog or to collect a reward.
    public bool GoBack() => stack.TryCloseChoice() || Press(Find(Key.Escape) ?? Find(Key.Enter));

    /// Closes an open tooltip first, like a click would do.
    public void Confirm(SceneObject? ground = null)
    {
        if (stack.TopScreen is InfoTooltipView card) card.Close();
        if ((FindPointedAt() ?? Find(Key.Enter) ?? FindDefaultButton(ground)) is { } button && keyboard.IsMeantFor(button)) button.Press();
    }

    /// If there are several clickable buttons, the last one is above the others.
    public Button? Find(Key shortcut)
        => stage.Root.GetAll<Button>(includeInactive: false)
            .LastOrDefault(button => button.Shortcut == shortcut && IsOnTop(button) && touchDispatcher.Reaches(button));

    /// A button marked by a pointing hand has precedence. Not if it costs something that doesn't regenerate; it must then be clicked.
    Button? FindPointedAt() => stage.Root.GetAll<PointingHand>(includeInactive: false).Select(hand => hand.Object.GetInParents<Button>())
        .LastOrDefault(button => button is not null and not ActionButton { IsLight: false } && IsOnTop(button) && touchDispatcher.Reaches(button));

    /// The button that Enter presses: the only yellow one or, in a dialog without a yellow one, the only green one. Buttons in lists are only considered if
    /// there is no other. Excludes actions that can't be undone.
    public ActionButton? FindDefaultButton(SceneObject? ground = null)
    {
        var screen = stack.TopScreen;
        if ((screen?.Object ?? ground) is not { IsActive: true } place) return null;
        var calls = place.GetAll<ActionButton>(includeInactive: false).Where(button => button.IsCall && touchDispatcher.Reaches(button))
            .ToLookup(button => (button.Tone, IsListed: button.Object.GetInParents<Viewport>() is not null));
        (Tone, bool)[] order = screen is { IsFullScreen: false }
            ? [(Palette.Yellow, false), (Palette.Green, false), (Palette.Yellow, true), (Palette.Green, true)]
            : [(Palette.Yellow, false), (Palette.Yellow, true), (Palette.Green, true)];
        return calls[Array.Find(order, calls.Contains)].Take(2).ToArray() is [{ IsLight: true } call] ? call : null;
    }

    /// False if another screen covers the one with the button.
    bool IsOnTop(Button button)
        => stack.TopScreen is not { IsOn: true } top || button.Object.IsInside(top.Object) || button.Object.GetInParents<PresentableScreen>() is null;

    static bool Press(Button? button)
    {
        button?.Press();
        return button is not null;
    }
}
