using Engine;
using Engine.Input;
using Game.Tutorials;
using Infrastructure.Wiring;

namespace Game.Screens;

/// Hands the key that leads back to whoever wants it, else to what the player sees, else to the stack. With it comes the key that leads on.
public sealed class BackButtonListener : Component, IUpdate
{
    [Inject] readonly IScreensStackManager screensStackManager = null!;
    [Inject] readonly ITutorialService tutorialService = null!;
    [Inject] readonly ScreenKeyboardHandler screenKeys = null!;
    [Inject] readonly Keyboard keyboard = null!;

    /// Where no screen is open, the key that leads on looks here.
    public SceneObject? Ground { get; init; }

    /// True: the key has done its work. The last one who listens decides.
    public event Func<bool>? OnBackPressed, OnEnterPressed;

    public void Update()
    {
        if (keyboard.Take(Key.Enter) && OnEnterPressed?.Invoke() != true) screenKeys.Confirm(Ground);
        if (tutorialService.IsBlockingInput || !keyboard.Take(Key.Escape)) return;
        if (OnBackPressed?.Invoke() != true && !screenKeys.GoBack()) screensStackManager.HandleBackPressed();
    }
}
