/*
 * Leads from the button to a new name in steps: Ask opens the input box, Check tests the name,
 * Confirm shows the price or a warning, and Rename sends it. Refuse explains a failure at any step
 * after the input. The checks on the device come first, so that the server is asked only about
 * names that could be used.
 */
using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Cloud;
using Game.Heroes.Displays;
using Game.Players;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// Asks the player for a new name for himself, and explains why a name can't be used.
public sealed class NamePrompt : Component
{
    /// <summary>
    /// Compared without regard to case, so "System" is refused too.
    /// </summary>
    const string ReservedName = "system";

    [Inject] readonly PlayerRenameService renaming = null!;
    [Inject] readonly IFirebaseManager backend = null!;
    [Inject] readonly IInternetConnectionManager connection = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;

    public required Button button { get; init; }
    public required CharacterInputBox inputDialog { get; init; }

    protected override void OnCreate() => button.Clicked += Ask;

    /// <summary>
    /// Shows the reason and returns the dialog, so that a caller can add what follows, such as
    /// asking again.
    /// </summary>
    static CharacterAlertDialog Refuse(string messageKey)
    {
        var dialog = CharacterAlertDialog.LoadOkDialog(messageKey.Translate(), "General.Warning".Translate().InCapitals());
        dialog.DisableDismissAndClose();
        return dialog;
    }

    void Ask()
    {
        // The name is trimmed before the check, so one of only spaces arrives as "" and is
        // refused.
        inputDialog.Init("profile.setName".Translate(), placeholderText: "", name => Check(name.Trim()).Forget(), closeAction: null);
        inputDialog.Show();
    }

    async Task Check(string name)
    {
        if (name == players.LocalPlayer?.name) return;            // changing to the same name would only cost something
        if (name.Equals(ReservedName, StringComparison.OrdinalIgnoreCase)) Refuse("profile.name.cantChange");
        else if (name == "") Refuse("profile.name.illegalName");
        else
        {
            var isTaken = await IsTaken(name);
            // The screen may have been closed during the wait; then no further dialog should
            // appear.
            if (!IsOn) return;
            // IsTaken gives null when there is no answer, which must not count as a free name.
            // Only false leads on to Confirm.
            if (isTaken is null && !connection.IsConnectedToInternet) CharacterAlertDialog.LoadNotConnectedDialog();
            else if (isTaken is null) Refuse("profile.name.cantChange");
            else if (isTaken is true) Refuse("profile.name.existingName").onAccept += Ask;
            else Confirm(name);
        }
    }

    async Task<bool?> IsTaken(string name)
    {
        var waiting = CharacterAlertDialog.LoadLoadingDialog("profile.name.confirmNameTitle".Translate(), "profile.name.checkingName".Translate());
        try { return await backend.DoesNameExist(name); }
        finally { waiting.CloseIfShowing(); }
    }

    void Confirm(string name)
    {
        // Literal keeps characters in the name from being read as markup.
        var text = "profile.name.changeNameConfirm".Translate(("name", Markup.Literal(name)));
        var title = "profile.name.confirmNameTitle".Translate().InCapitals();
        if (renaming.Price > 0)
        {
            CharacterAlertDialog.LoadDiamondsSpendDialog(renaming.Price, text, buy: () => Rename(name).Forget(), title);
            return;
        }
        var dialog = CharacterAlertDialog.LoadDialog(
            $"{text}\n{"profile.name.changeNameFutureCost".Translate()}", title,
            "General.Confirm".Translate(), "Cancel", CharacterAlertDialog.DialogSentiment.Positive);
        dialog.DisableDismissAndClose();
        dialog.onAccept += () => Rename(name).Forget();
    }

    /// Changes the player's name. The server may refuse, since another player can have taken the name meanwhile.
    async Task Rename(string name)
    {
        // The screen may be gone by now, so a refusal is only shown while it is on.
        if (!await renaming.TryRename(name) && IsOn) Refuse("profile.name.existingName");
    }
}
