using Engine.Typography;

namespace Game.Screens.Dialogs;

/// A dialog that is made for one showing, and is gone when the stack closes it.
public abstract class BaseDialog : PresentableScreen
{
    /// It is about to close itself.
    public event Action? onDismiss;

    public required Label DialogText { get; init; }

    /// It stays, whatever the player answers.
    public bool cannotBeDismissed { get; set; }

    public override bool IsFullScreen => false;

    /// What it asks about is settled by then, whoever did it.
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

    /// One that the stack refuses is gone at once.
    public override void Show(object? state = null)
    {
        base.Show(state);
        if (!IsDisplayedInStack) Object.Destroy();
    }

    protected override void OnScreenStop() => Object.Destroy();
}
