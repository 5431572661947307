using Engine;
using Engine.Input;
using Game.Tutorials;
using Infrastructure.Wiring;

namespace Game.Screens;

/// Hands the key that leads back to whoever wants it, else to the stack. It does nothing where touches do nothing.
public sealed class BackButtonListener : Component, IUpdate
{
    IScreensStackManager screensStackManager = null!;
    ITutorialService tutorialService = null!;
    Keyboard keyboard = null!;
    Touches touches = null!;

    /// True: the key has done its work. The last one who listens decides.
    public event Func<bool>? OnBackPressed;

    [Inject]
    public void Construct(IScreensStackManager screensStackManager, ITutorialService tutorialService, Keyboard keyboard, Touches touches)
    {
        this.screensStackManager = screensStackManager;
        this.tutorialService = tutorialService;
        this.keyboard = keyboard;
        this.touches = touches;
    }

    public void Update()
    {
        if (!keyboard.WentDown(Key.Escape) || touches.IsLocked || tutorialService.IsTutorialPlaying) return;
        if (OnBackPressed?.Invoke() != true) screensStackManager.HandleBackPressed();
    }
}
