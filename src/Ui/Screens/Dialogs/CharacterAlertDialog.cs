using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Kit;
using Game.Screens.Sorting;
using Game.Tutorials;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Screens.Dialogs;

/// The dialog for messages, questions and prices. Callers handle its events.
public sealed partial class CharacterAlertDialog : BaseDialog
{
    const string Ok = "Ok", Cancel = "Cancel";

    TutorialScreenType? tutorialScreen;
    Func<bool>? isStillOpen;

    public enum DialogSentiment { Neutral = 0, Positive = 1, Negative = 2 }

    public sealed record CheckboxData(string Text, bool InitialValue, Action<bool> OnValueChanged);

    /// Creates dialogs in the game's main scene, so that they stay open when other scenes are unloaded.
    public sealed class Factory(Scene gameScene)
    {
        readonly TemplateInstantiator<CharacterAlertDialog> template = new(AlertScene.Build);

        public CharacterAlertDialog Create() => template.Create(gameScene.Root, isActive: false);
    }

    public event Action? onAccept, onReject;

    /// Raised when the player closes the dialog without an answer. Without a handler, that counts as rejecting, or as accepting if there is no reject button.
    public event Action? onCancel;

    public required Button BlockingPanel { get; init; }
    public required Column DialogTransform { get; init; }
    public required SpriteGraphic Ribbon { get; init; }
    public required ArchedLabel DialogTitle { get; init; }
    public required SceneObject QuestObjectBack { get; init; }
    public required SceneObject ObjectContentContainer { get; init; }
    public required SpriteGraphic image { get; init; }
    public required Toggle checkboxToggle { get; init; }
    public required Label checkboxLabel { get; init; }
    public required ActionButton RejectButton { get; init; }
    public required ActionButton AcceptButton { get; init; }
    public required SortingLayerController popupSortingLayerController { get; init; }

    /// True if closing a dialog with a single button doesn't count as accepting.
    public bool allowDismissWithOnlyOkButton { get; set; }

    public override bool IsTransientPopup => tutorialScreen is not null;
    public override TutorialScreenType? TutorialScreenType => tutorialScreen;

    public static CharacterAlertDialog CreateNewAlert() => ProjectServicesLocator.Locate<Factory>().Create();

    /// Creates a dialog. Texts must be localized, except for the button labels "Ok" and "Cancel". Without cancelStringLeft, there is no reject button.
    public static CharacterAlertDialog LoadDialog(
        string dialogText, string? dialogTitle = null, string okStringLeft = Ok, string? cancelStringLeft = null,
        DialogSentiment sentiment = DialogSentiment.Neutral, SceneObject? content = null, StaticSprite? spriteImage = null, CheckboxData? checkboxData = null,
        string? okStringRight = null, string? okStringTop = null, string? acceptButtonIconSprite = null, SKColor? acceptButtonRightColor = null,
        bool isQuestMode = false, Canvas? overrideCanvas = null, bool forceDialogToDisplayOnTopOfEverything = false)
    {
        var dialog = CreateNewAlert();
        dialog.Init(dialogText, dialogTitle, okStringLeft, cancelStringLeft, sentiment, spriteImage, checkboxData);
        dialog.SetAcceptButton(okStringRight, okStringTop, acceptButtonIconSprite, acceptButtonRightColor);
        if (content is not null) dialog.SetContent(content);
        dialog.QuestObjectBack.SetActive(isQuestMode);
        dialog.SetLayer(overrideCanvas, forceDialogToDisplayOnTopOfEverything);
        dialog.Show();
        return dialog;
    }

    public void Init(string dialogText, string? dialogTitle, string okStringLeft, string? cancelStringLeft, DialogSentiment sentiment,
        StaticSprite? image = null, CheckboxData? checkboxData = null)
    {
        DialogText.RichText = dialogText;
        DialogTitle.Text = dialogTitle ?? "";
        Ribbon.Object.SetActive(dialogTitle is not null);
        DialogTransform.Padding = AlertScene.Margins(hasTitle: dialogTitle is not null);
        AcceptButton.Text = okStringLeft == Ok ? "General.Ok".Translate() : okStringLeft;
        AcceptButton.Color = sentiment switch { DialogSentiment.Positive => Palette.Green, DialogSentiment.Negative => Palette.Red, _ => Palette.Blue };
        RejectButton.Text = cancelStringLeft == Cancel ? "General.Cancel".Translate() : cancelStringLeft ?? "";
        RejectButton.Object.SetActive(cancelStringLeft is not null);
        AcceptButton.Shortcut = cancelStringLeft is null || sentiment == DialogSentiment.Neutral ? Key.Enter : null;
        ObjectContentContainer.SetActive(image is not null);
        if (image is not null) this.image.Show(image);
        checkboxToggle.Object.SetActive(checkboxData is not null);
        if (checkboxData is null) return;
        checkboxLabel.Text = checkboxData.Text;
        checkboxToggle.SetQuietly(checkboxData.InitialValue);
        checkboxToggle.Changed += checkboxData.OnValueChanged;
    }

    public void notifyAccept()
    {
        if (isStillOpen?.Invoke() != false) onAccept?.Invoke();
    }

    public void notifyReject() => onReject?.Invoke();

    public void Dismiss(bool didAccept)
    {
        PerformDismissAction(didAccept);
        destroyAndNotify();
    }

    public void BackgroundTapped()
    {
        LeaveUnanswered();
        destroyAndNotify();
    }

    public override bool OnBackCloseAttempt()
    {
        if (!closeButton!.Object.ActiveSelf) return false;
        LeaveUnanswered();
        return !cannotBeDismissed;
    }

    /// Closes the dialog without an answer when the condition is no longer true.
    public void KeepOpenWhile(Func<bool> isOpen) => isStillOpen = isOpen;

    /// Prevents the dialog from being accepted with the keyboard, for actions that can't be undone.
    public CharacterAlertDialog RequireClick()
    {
        AcceptButton.Irreversible().Shortcut = null;
        return this;
    }

    /// Sets the text and the action of the reject button. onClicked is only called by a click on the button, not when the dialog is closed in another way.
    public void SetRejectButtonAsNegativeAction(string text, Action onClicked)
    {
        (RejectButton.Text, RejectButton.Color) = (text, Palette.Red);
        RejectButton.Clicked += onClicked;
    }

    /// Lets the player close the dialog only with its buttons.
    public void DisableDismissAndClose() => SetDismissible(false);
    public void AllowDismissAndClose() => SetDismissible(true);

    protected override void OnCreate()
    {
        base.OnCreate();
        BlockingPanel.Clicked += BackgroundTapped;
        AcceptButton.Clicked += () => Dismiss(didAccept: true);
        RejectButton.Clicked += () => Dismiss(didAccept: false);
        GoldButton.Clicked += GoldAccepted;
        DiamondsButton.Clicked += DiamondsAccepted;
        ItemButton.Clicked += ItemAccepted;
        balance.MoreButton.Clicked += OfferMore;
    }

    protected override void OnCloseClicked() => BackgroundTapped();

    protected override void OnScreenStart() => AlertScene.Fit(this);

    void SetDismissible(bool isAllowed)
    {
        BlockingPanel.Interactable = isAllowed;
        closeButton!.Object.SetActive(isAllowed);
    }

    void LeaveUnanswered()
    {
        if (onCancel is not null) onCancel();
        else PerformDismissAction(didAccept: false);
    }

    void PerformDismissAction(bool didAccept)
    {
        var hasChoice = RejectButton.Object.ActiveSelf || AdButton.Object.ActiveSelf || !AcceptButton.Object.ActiveSelf || cannotBeDismissed;
        if (didAccept || !hasChoice && !allowDismissWithOnlyOkButton) notifyAccept();
        else if (hasChoice) notifyReject();
    }

    void SetAcceptButton(string? right, string? top, string? icon, SKColor? rightColor)
    {
        AcceptButton.ShowPrice(icon, right, canPay: rightColor is null);
        AcceptButton.TopText = top ?? "";
        if (rightColor is { } color) AcceptButton.PriceLabel.Style = AcceptButton.PriceLabel.Style with { Color = color };
    }

    void SetContent(SceneObject content)
    {
        ObjectContentContainer.SetActive(true);
        ObjectContentContainer.SizeDelta = ObjectContentContainer.SizeDelta with { Y = Math.Max(content.SizeDelta.Y + 24, 100) };
        ObjectContentContainer.Add(content);
    }

    /// Sets the layer on which the dialog is shown: that of overrideCanvas or, if it is null, the normal one. isOnTopOfEverything places the dialog above
    /// everything else, even the loading screen.
    void SetLayer(Canvas? overrideCanvas, bool isOnTopOfEverything)
    {
        popupSortingLayerController.sortingLayerID = isOnTopOfEverything ? SortingLayer.UITopFeedback : overrideCanvas?.Layer ?? SortingLayer.UI;
        popupSortingLayerController.ShouldForceDisplayOnTopOfEverything = isOnTopOfEverything;
    }
}
