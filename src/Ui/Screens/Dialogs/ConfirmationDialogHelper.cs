/*
 * Asks the player to confirm an action, unless he has ticked the checkbox that silences the
 * question for the day. The skippable dialogs go through Ask, which either runs the callbacks at
 * once or loads an alert with that checkbox. The choice is kept per preferenceKey as an end time
 * in the local player's data. LoadSkipOrStopDialog bypasses Ask and has no checkbox.
 */
using Engine.Drawing;
using Game.Players;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Screens.Dialogs;

public sealed class ConfirmationDialogHelper(ITimeProvider timeProvider, ILocalPlayerProvider localPlayerProvider) : IConfirmationDialogHelper
{
    /// <summary>
    /// Null while there is no local player: questions are then asked and nothing is saved.
    /// </summary>
    Dictionary<string, long>? SkippedUntil => localPlayerProvider.LocalPlayer?.data.SkippableConfirmationTimestamps;

    /// <summary>
    /// Worked out anew on each use. A tick at 15:00 stores the coming 00:00, and from then on the
    /// question is asked again.
    /// </summary>
    long Midnight => timeProvider.Today.AddDays(1).toTimestamp();

    /// True if the player has disabled this question until midnight. Saved times after the next midnight are ignored, since the clock was ahead then.
    public bool ShouldSkipConfirmation(string preferenceKey) =>
        SkippedUntil?.GetValueOrDefault(preferenceKey) is { } end && timeProvider.Now.toTimestamp() < end && end <= Midnight;

    public void SaveSkipConfirmation(string preferenceKey) => SkippedUntil?[preferenceKey] = Midnight;

    public CharacterAlertDialog? LoadSkippableDiamondsConfirmationDialog(
        int diamonds, string dialogText, string preferenceKey, Action? onAccept, string? dialogTitle,
        DialogSentiment sentiment, string? adPlacement, StaticSprite? image, ItemOffer? itemOffer, Action? onDialogDismissed)
        => Ask(preferenceKey, onAccept, onDialogDismissed, () => HasEnough(diamonds),
            checkbox => LoadDiamondsSpendDialog(diamonds, dialogText, onAccept, dialogTitle, sentiment, adPlacement, image, itemOffer, checkbox));

    public CharacterAlertDialog? LoadSkippableUpdatableDiamondsConfirmationDialog(
        Func<int> costCallback, string dialogText, string preferenceKey, Action? onAccept, string? dialogTitle,
        DialogSentiment sentiment, string? adPlacement, StaticSprite? image, ItemOffer? itemOffer, Action? onDialogDismissed)
        => Ask(preferenceKey, onAccept, onDialogDismissed, () => HasEnough(costCallback()),
            checkbox => LoadUpdatableDiamondsSpendDialog(costCallback, dialogText, onAccept, dialogTitle, sentiment, adPlacement, image, itemOffer, checkbox));

    public CharacterAlertDialog? LoadSkippableConfirmationDialog(
        string dialogText, string preferenceKey, Action? onAccept, string? dialogTitle, DialogSentiment sentiment, Action? onDialogDismissed)
        => Ask(preferenceKey, onAccept, onDialogDismissed, () => true,
            checkbox =>
            {
                var dialog = LoadDialog(dialogText, dialogTitle, "Ok", "Cancel", sentiment, checkboxData: checkbox);
                // LoadDialog takes no action for accepting, so it is attached here. The diamond
                // dialogs pass theirs as `buy`, which isn't run when the player pays with an item.
                dialog.onAccept += onAccept;
                return dialog;
            });

    public CharacterAlertDialog LoadSkipOrStopDialog(
        Func<int> costCallback, string dialogText, Action onSkipRequested, Action onStopRequested, string? dialogTitle, DialogSentiment sentiment)
    {
        var dialog = LoadUpdatableDiamondsApproveDialog(costCallback, dialogText, dialogTitle, sentiment);
        // Replaces the Back label. A tap beside the dialog also rejects it, but doesn't run
        // onStopRequested.
        dialog.SetRejectButtonAsNegativeAction("General.Stop".Translate().InCapitals(), onStopRequested);
        dialog.onAccept += onSkipRequested;
        return dialog;
    }

    CharacterAlertDialog? Ask(string key, Action? onAccept, Action? onDialogDismissed, Func<bool> canPay, Func<CheckboxData, CharacterAlertDialog> load)
    {
        if (ShouldSkipConfirmation(key))
        {
            // If the diamonds don't suffice, canPay itself opens the dialog about the missing
            // ones. onAccept is then left out, but onDialogDismissed still runs.
            if (canPay()) onAccept?.Invoke();
            onDialogDismissed?.Invoke();
            return null;
        }
        // Ticking saves at once, whatever the player answers afterwards. Unticking stores 0, an
        // end time long past, so the question returns.
        var dialog = load(new("General.ConfirmationDialog.DontShowToday".Translate(), InitialValue: false,
            isTicked => SkippedUntil?[key] = isTicked ? Midnight : 0));
        dialog.OnScreenStopEvent += onDialogDismissed;
        return dialog;
    }

    bool HasEnough(int diamonds)
    {
        // Ask gets here only after ShouldSkipConfirmation was true, which needs a local player.
        // With 30 diamonds and a price of 50, the dialog reports 20 missing.
        if (localPlayerProvider.LocalPlayer!.diamonds >= diamonds) return true;
        LoadDiamondsNeededDialog(diamonds);
        return false;
    }
}
