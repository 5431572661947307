using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Art;
using Game.Kit;
using Game.Screens.Tooltips;

namespace Game.Screens;

/// Presses what the player sees on top and could touch: with Escape the way back, with Enter and Space what there is to do.
public sealed class ScreenKeyboardHandler(IScreensStackManager stack, Stage stage, TouchDispatcher touchDispatcher, Keyboard keyboard)
{
    /// Where nothing leads back, Escape does what Enter does: a talk goes on, a prize is taken.
    public bool GoBack() => stack.TryCloseChoice() || Press(Find(Key.Escape) ?? Find(Key.Enter));

    /// The card that has come where the mouse rests goes, as with a click.
    public void Confirm(SceneObject? ground = null)
    {
        if (stack.TopScreen is InfoTooltipView card) card.Close();
        if ((FindPointedAt() ?? Find(Key.Enter) ?? FindDefault(ground)) is { } button && keyboard.IsMeantFor(button)) button.Press();
    }

    /// Of those that can be touched, the last one lies above the others.
    public Button? Find(Key shortcut)
        => stage.Root.GetAll<Button>(includeInactive: false)
            .LastOrDefault(button => button.Shortcut == shortcut && IsOnTop(button) && touchDispatcher.Reaches(button));

    /// Where a hand leads the player, nothing else is asked for. What costs something waits for a click, unless Enter presses it anyway.
    Button? FindPointedAt() => stage.Root.GetAll<PointingHand>(includeInactive: false).Select(hand => hand.Object.GetInParents<Button>())
        .LastOrDefault(button => button is { Cost: null } or { IsDefault: true } && IsOnTop(button) && touchDispatcher.Reaches(button));

    Button? FindDefault(SceneObject? ground) => (stack.TopScreen?.Object ?? ground)?.GetAll<Button>(includeInactive: false)
        .FirstOrDefault(button => button.IsDefault && touchDispatcher.Reaches(button));

    /// What stands in a screen has its say only as long as no other has opened above it.
    bool IsOnTop(Button button)
        => stack.TopScreen is not { IsOn: true } top || button.Object.IsInside(top.Object) || button.Object.GetInParents<PresentableScreen>() is null;

    static bool Press(Button? button)
    {
        button?.Press();
        return button is not null;
    }
}
