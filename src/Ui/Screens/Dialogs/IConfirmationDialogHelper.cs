using Engine.Drawing;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Screens.Dialogs;

/// Questions that the player can silence for the rest of the day, each kind by its key. A silenced one counts as accepted, and there is no
/// dialog. However it ends, onDialogDismissed comes once, after onAccept.
public interface IConfirmationDialogHelper
{
    /// Nothing is spent here: onAccept is the rule that pays and gives, and is called only if the player has enough.
    CharacterAlertDialog? LoadSkippableDiamondsConfirmationDialog(
        int diamonds, string dialogText, string preferenceKey, Action? onAccept, string? dialogTitle = null,
        DialogSentiment sentiment = default, string? adPlacement = null, StaticSprite? image = null, ItemOffer? itemOffer = null,
            Action? onDialogDismissed = null);

    CharacterAlertDialog? LoadSkippableUpdatableDiamondsConfirmationDialog(
        Func<int> costCallback, string dialogText, string preferenceKey, Action? onAccept, string? dialogTitle = null,
        DialogSentiment sentiment = default, string? adPlacement = null, StaticSprite? image = null, ItemOffer? itemOffer = null,
            Action? onDialogDismissed = null);

    /// Finish a job for diamonds, or give it up. It is always asked, and whoever skips pays.
    CharacterAlertDialog LoadSkipOrStopDialog(
        Func<int> costCallback, string dialogText, Action onSkipRequested,
        Action onStopRequested, string? dialogTitle = null, DialogSentiment sentiment = default);

    CharacterAlertDialog? LoadSkippableConfirmationDialog(
        string dialogText, string preferenceKey, Action? onAccept, string? dialogTitle = null,
        DialogSentiment sentiment = default, Action? onDialogDismissed = null);

    bool ShouldSkipConfirmation(string preferenceKey);

    /// Until midnight.
    void SaveSkipConfirmation(string preferenceKey);
}
