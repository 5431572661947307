/*
 * Asks for a text of up to 20 characters and passes it to a callback. Init sets the wording and
 * the callbacks, and OnEnable starts the text entry and enables the buttons. The confirm button
 * and a confirmed text entry both lead to ConfirmPressed, while cancelling or tapping the
 * background just closes the dialog. The close action runs in OnDisable, so it isn't limited to
 * cancelling.
 */
using Engine.Input;
using Engine.Typography;
using Game.Screens;
using Game.Widgets.FloatingLabels;
using Infrastructure.Wiring;

namespace Game.Heroes.Displays;

/// A dialog for entering a name or a code.
public sealed class CharacterInputBox : PresentableScreen
{
    const int LongestText = 20;

    [Inject] readonly IQuickLabelPopper labels = null!;
    Action<string>? onConfirmPressed;
    Action? onDialogClosed;

    public required Button confirmButton { get; init; }
    public required Button cancelButton { get; init; }
    public required Label prompt { get; init; }
    public required TextField textField { get; init; }

    public override bool IsFullScreen => false;
    public string InputText => textField.Text;

    /// Shows a question with an empty text field.
    public void Init(string question, string placeholderText, Action<string>? confirmAction, Action? closeAction)
    {
        (prompt.Text, textField.Hint.Text, textField.Text) = (question, placeholderText, "");
        (onConfirmPressed, onDialogClosed) = (confirmAction, closeAction);
    }

    public void SetButtonsInteractable(bool flag) => confirmButton.Interactable = cancelButton.Interactable = flag;

    public void ConfirmPressed()
    {
        // InputText reads the field directly, so the callback has to run before the field is
        // cleared.
        onConfirmPressed?.Invoke(InputText);
        textField.Text = "";
        CloseIfShowing();
    }

    public void BackgroundTapped() => Close();

    protected override void OnCreate()
    {
        textField.Limit = LongestText;
        textField.AllowSupportedCharacters(labels, isNameInput: true);
        confirmButton.Clicked += ConfirmPressed;
        cancelButton.Clicked += Close;
        textField.Ended += (_, isConfirmed) =>
        {
            // A confirmed entry is ignored while the buttons are disabled, so the keyboard can't
            // bypass SetButtonsInteractable(false).
            if (isConfirmed && confirmButton.Interactable) ConfirmPressed();
        };
    }

    protected override void OnEnable()
    {
        textField.Write(asDialogOpens: true);
        SetButtonsInteractable(true);
    }

    protected override void OnDisable() => onDialogClosed?.Invoke();
}
