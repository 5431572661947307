/*
 * Tells the player how a guild shop purchase went when it was delayed or declined, using the
 * shop's general texts.
 */
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Guilds.GuildShop;

sealed class GuildShopPurchaseDialogs : IGuildShopPurchaseDialogs
{
    const int DeclinedReason = 10;

    public void ReportDelayed()
        => CharacterAlertDialog.LoadDialog(GameConsts.Shop.PurchaseDelayedMessage, GameConsts.Shop.PurchaseDelayedTitle, "General.Done".Translate(),
        sentiment: CharacterAlertDialog.DialogSentiment.Positive);

    /// <summary>
    /// Uses the message for unknown failures with DeclinedReason filled in, under a title that
    /// speaks of trying again.
    /// </summary>
    public void ReportDeclined()
        => CharacterAlertDialog.LoadErrorDialog(GameConsts.Shop.PURCHASE_FAILED_UNKNOWN_MESSAGE(DeclinedReason), GameConsts.Shop.PurchaseErrorRetryTitle);
}
