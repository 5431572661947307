using Engine.Input;
using Game.Analytics;
using Infrastructure.Wiring;

namespace Game.Screens.Dialogs;

/// A popup that goes when the player taps beside it.
public abstract class ModalPopup : PresentableScreen
{
    [Inject] readonly IAnalyticsManager analyticsManager = null!;

    /// False keeps it open. The last one who listens decides.
    public event Func<bool>? askBeforeDismiss;

    /// A tap beside it, or the key that leads back, has closed it.
    public event Action<ModalPopup>? onDismiss;

    public required Button background { get; init; }
    public bool allowDismiss { get; set; } = true;

    /// The tap is meant for the popup in which it stands.
    public bool dismissParent { get; init; }
    public ModalPopup? modalPopupParentPopup { get; set; }

    /// As long as it is open it takes the taps, and it goes with the popup.
    public CharacterAlertDialog? alertDialog { get => field is { IsDisplayedInStack: true } ? field : null; set; }

    public virtual string AnalyticsName => GetType().FullName!;
    public override bool IsFullScreen => false;

    public void DefaultCharacterAlertDialog(string text) => SetAlertDialog(CharacterAlertDialog.LoadDefaultDialog(text));
    public void SetAlertDialog(CharacterAlertDialog dialog) => alertDialog = dialog;

    /// Each time it appears.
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

    /// The key asks as a tap does; where taps close nothing, it stays the way out.
    public override bool OnBackCloseAttempt()
    {
        if (!allowDismiss) return true;
        backgroundTapped();
        return !IsDisplayedInStack;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        background.Clicked += backgroundTapped;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        analyticsManager.ReportScreenOpen(AnalyticsName);
        ReloadScreenData();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        alertDialog?.Dismiss(didAccept: false);
    }
}
