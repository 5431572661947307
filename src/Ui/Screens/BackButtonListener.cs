using Engine;
using Engine.Input;
using Game.Tutorials;
using Infrastructure.Wiring;

namespace Game.Screens;

/// Handles the Escape and Enter keys. Listeners are called first, then the visible screen, and for Escape finally the screen stack.
public sealed class BackButtonListener : Component, IUpdate
{
    [Inject] readonly IScreensStackManager screensStackManager = null!;
    [Inject] readonly ITutorialService tutorialService = null!;
    [Inject] readonly ScreenKeyboardHandler screenKeys = null!;
    [Inject] readonly Keyboard keyboard = null!;

    /// The object whose buttons react to Enter while no screen is open.
    public SceneObject? DefaultButtonRoot { get; init; }

    /// Raised when the back key or the Enter key is pressed. Return true if the key is handled. If there are several listeners, only the last one's result
    /// counts.
    public event Func<bool>? OnBackPressed, OnEnterPressed;

    public void Update()
    {
        if (keyboard.Take(Key.Enter) && OnEnterPressed?.Invoke() != true) screenKeys.Confirm(DefaultButtonRoot);
        if (tutorialService.IsBlockingInput || !keyboard.Take(Key.Escape)) return;
        if (OnBackPressed?.Invoke() != true && !screenKeys.GoBack()) screensStackManager.HandleBackPressed();
    }
}
