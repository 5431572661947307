/*
 * Leads the player from the promo code button through the input to a message about the result.
 * SubmitPromoCode refuses blank input itself and otherwise asks PromoCodeRedeemer, with a loading
 * dialog if there is a connection. ReportResult turns the answer into a dialog, and after an
 * invalid code it opens the input again.
 */
using Engine;
using Engine.Input;
using Game.Cloud;
using Game.Heroes.Displays;
using Game.Screens.Dialogs;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Profiles;

/// Asks for a promo code and shows the result. The reward is given by PromoCodeRedeemer.
public sealed class PromoCodePrompt : Component
{
    [Inject] readonly PromoCodeRedeemer codes = null!;
    [Inject] readonly IInternetConnectionManager connection = null!;

    public required Button button { get; init; }
    public required CharacterInputBox inputDialog { get; init; }

    protected override void OnCreate() => button.Clicked += DisplayPromoCodePrompt;

    void DisplayPromoCodePrompt()
    {
        // Set up before each showing, also when the input is opened again after an invalid code.
        // The task is not awaited, so the results are reported by SubmitPromoCode itself.
        inputDialog.Init("profile.promoCode".Translate(), placeholderText: "", code => SubmitPromoCode(code).Forget(), closeAction: null);
        inputDialog.Show();
    }

    async Task SubmitPromoCode(string code)
    {
        // A blank code counts as invalid without a request to the redeemer.
        if (string.IsNullOrWhiteSpace(code)) ReportResult(RedeemResult.InvalidCode);
        else if (connection.IsConnectedToInternet) ReportResult(await Redeem(code.Trim()));
        else
        {
            // The player learns of the missing connection first. If the attempt below then gives
            // no result, nothing more is shown, whereas null in the connected case ends in the
            // general error dialog.
            CharacterAlertDialog.LoadNotConnectedDialog();
            // sent even if there seems to be no connection, since it may already be restored
            if (await codes.Redeem(code) is { } result) ReportResult(result);
        }
    }

    async Task<RedeemResult?> Redeem(string code)
    {
        var waiting = CharacterAlertDialog.LoadLoadingDialog("profile.promoCode".Translate(), "profile.promoCode.validatingCode".Translate());
        // The finally block closes the loading dialog even if the request throws, so it can't stay
        // on the screen.
        try { return await codes.Redeem(code); }
        finally { waiting.CloseIfShowing(); }
    }

    void ReportResult(RedeemResult? result)
    {
        // The answer may arrive after this component was switched off. Its result is then not
        // shown.
        if (!IsOn) return;
        switch (result)
        {
            // Success opens no dialog here.
            case RedeemResult.Success: break;
            case RedeemResult.InvalidCode:
                // Only this refusal leads back to the input, where another code may help. The
                // others end with their message.
                Refuse("profile.promoCode.invalidCodeMessage", "profile.promoCode.invalidCode").onAccept += DisplayPromoCodePrompt;
                break;
            case RedeemResult.AlreadyRedeemed: Refuse("profile.promoCode.alreadyUsedMessage", "profile.promoCode.alreadyUsed"); break;
            case RedeemResult.Expired: Refuse("profile.promoCode.codeExpiredMessage", "profile.promoCode.codeExpired"); break;
            case RedeemResult.NewPlayersOnly: Refuse("profile.promoCode.newPlayersOnlyMessage", "profile.promoCode.invalidCode"); break;
            case RedeemResult.DailyLimitReached: Refuse("profile.promoCode.dailyLimitMessage", "profile.promoCode.dailyLimit"); break;
            // Also reached with null, when the redeemer gave no result.
            default: CharacterAlertDialog.LoadSomethingWentWrongDialog(); break;
        }
    }

    static CharacterAlertDialog Refuse(string messageKey, string titleKey)
    {
        var dialog = CharacterAlertDialog.LoadOkDialog(messageKey.Translate(), titleKey.Translate());
        dialog.DisableDismissAndClose();
        return dialog;
    }
}
