using Engine.Input;
using Game.Analytics;
using Infrastructure.Wiring;

namespace Game.Screens.Dialogs;

/// Base class for popups that can be closed by a click beside them.
public abstract class ModalPopup : PresentableScreen
{
    [Inject] readonly IAnalyticsManager analyticsManager = null!;

    /// Raised before the popup is closed by a click beside it or by the back key. Return false to keep it open. If there are several handlers, only the last
    /// one's result counts.
    public event Func<bool>? askBeforeDismiss;

    /// Raised when the popup was closed by a click beside it or by the back key.
    public event Action<ModalPopup>? onDismiss;

    public required Button background { get; init; }
    public bool allowDismiss { get; set; } = true;

    /// True if a click beside the popup also closes its parent popup.
    public bool dismissParent { get; init; }
    public ModalPopup? modalPopupParentPopup { get; set; }

    /// A dialog that belongs to the popup. While the dialog is open, clicks beside the popup apply to the dialog.
    public CharacterAlertDialog? alertDialog { get => field is { IsDisplayedInStack: true } ? field : null; set; }

    public virtual string AnalyticsName => GetType().FullName!;
    public override bool IsFullScreen => false;

    public void DefaultCharacterAlertDialog(string text) => SetAlertDialog(CharacterAlertDialog.LoadDefaultDialog(text));
    public void SetAlertDialog(CharacterAlertDialog dialog) => alertDialog = dialog;

    /// Updates the content of the popup. Called each time it is shown.
    public virtual void ReloadScreenData() { }

    public virtual void backgroundTapped()
    {
        if (alertDialog is { BlockingPanel.Interactable: true } alert)
        {
            alert.BackgroundTapped();
            return;
        }
        if (!allowDismiss || !IsOn || !(askBeforeDismiss?.Invoke() ?? alertDialog is null)) return;
        if (askBeforeDismiss is null && dismissParent && modalPopupParentPopup is { } parent) parent.backgroundTapped();
        else CloseIfShowing();
        if (!IsOn) onDismiss?.Invoke(this);
    }

    /// The back key has the same effect as a click beside the popup. If such clicks are disabled, the key still closes it. False if the popup stays open, for
    /// example to ask for confirmation.
    public override bool OnBackCloseAttempt()
    {
        if (!allowDismiss) return true;
        backgroundTapped();
        return !IsDisplayedInStack;
    }

    protected override void BeforeCreate()
    {
        base.BeforeCreate();
        background.Clicked += backgroundTapped;
    }

    protected override void BeforeEnable()
    {
        base.BeforeEnable();
        analyticsManager.ReportScreenOpen(AnalyticsName);
        ReloadScreenData();
    }

    protected override void BeforeDisable()
    {
        base.BeforeDisable();
        alertDialog?.Dismiss(didAccept: false);
    }
}
