using Engine;
using Engine.Input;
using Game.Tutorials;
using Infrastructure.Wiring;

namespace Game.Screens;

/// Hands the key that leads back to whoever wants it, else to the stack.
public sealed class BackButtonListener : Component, IUpdate
{
    [Inject] readonly IScreensStackManager screensStackManager = null!;
    [Inject] readonly ITutorialService tutorialService = null!;
    [Inject] readonly Keyboard keyboard = null!;

    /// True: the key has done its work. The last one who listens decides.
    public event Func<bool>? OnBackPressed;

    public void Update()
    {
        if (!keyboard.WentDown(Key.Escape) || tutorialService.IsTutorialPlaying) return;
        if (OnBackPressed?.Invoke() != true) screensStackManager.HandleBackPressed();
    }
}
