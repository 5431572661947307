using Engine.Typography;

namespace Game.Screens.Dialogs;

/// Base class for dialogs. Each is created for a single use and destroyed when it is closed.
public abstract class BaseDialog : PresentableScreen
{
    /// Raised when the dialog is about to be closed.
    public event Action? onDismiss;

    public required Label DialogText { get; init; }

    /// True if the dialog stays open even after an answer. For errors after which the game can't continue, for example because it must be updated.
    public bool cannotBeDismissed { get; set; }

    public override bool IsFullScreen => false;

    /// Closes the dialog when the signal is fired, because its question is then no longer relevant.
    public void CloseOn<TSignal>() => Listen<TSignal>(CloseIfShowing);

    public void notifyDismiss()
    {
        if (!cannotBeDismissed) onDismiss?.Invoke();
    }

    public void destroyAndNotify()
    {
        if (cannotBeDismissed) return;
        notifyDismiss();
        CloseIfShowing();
    }

    /// Opens the dialog. If the screen stack doesn't accept it, it is destroyed immediately.
    public override void Show(object? state = null)
    {
        base.Show(state);
        if (!IsDisplayedInStack) Object.Destroy();
    }

    /// Overrides must call the base method, which destroys the dialog.
    protected override void OnScreenStop() => Object.Destroy();
}
