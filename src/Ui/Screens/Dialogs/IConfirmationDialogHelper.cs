using Engine.Drawing;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Screens.Dialogs;

/// Confirmation dialogs that the player can disable for the rest of the day, separately for each preferenceKey. If disabled, the question counts as accepted
/// and null is returned. In any case, onDialogDismissed is called once, after onAccept.
public interface IConfirmationDialogHelper
{
    /// Asks whether the player wants to pay diamonds. onAccept must take the price, and is only called if he has enough diamonds. Null if the player has
    /// disabled this question for the rest of the day; it then counts as accepted.
    CharacterAlertDialog? LoadSkippableDiamondsConfirmationDialog(
        int diamonds, string dialogText, string preferenceKey, Action? onAccept, string? dialogTitle = null,
        DialogSentiment sentiment = default, string? adPlacement = null, StaticSprite? image = null, ItemOffer? itemOffer = null,
            Action? onDialogDismissed = null);

    CharacterAlertDialog? LoadSkippableUpdatableDiamondsConfirmationDialog(
        Func<int> costCallback, string dialogText, string preferenceKey, Action? onAccept, string? dialogTitle = null,
        DialogSentiment sentiment = default, string? adPlacement = null, StaticSprite? image = null, ItemOffer? itemOffer = null,
            Action? onDialogDismissed = null);

    /// Asks whether to complete a workshop job for diamonds or to cancel it. Unlike other confirmations, the player can't turn this one off. onSkipRequested
    /// must take the price.
    CharacterAlertDialog LoadSkipOrStopDialog(
        Func<int> costCallback, string dialogText, Action onSkipRequested,
        Action onStopRequested, string? dialogTitle = null, DialogSentiment sentiment = default);

    CharacterAlertDialog? LoadSkippableConfirmationDialog(
        string dialogText, string preferenceKey, Action? onAccept, string? dialogTitle = null,
        DialogSentiment sentiment = default, Action? onDialogDismissed = null);

    bool ShouldSkipConfirmation(string preferenceKey);

    /// Disables a confirmation question until midnight.
    void SaveSkipConfirmation(string preferenceKey);
}
