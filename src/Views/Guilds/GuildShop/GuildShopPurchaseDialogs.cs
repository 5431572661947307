using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Guilds.GuildShop;

sealed class GuildShopPurchaseDialogs : IGuildShopPurchaseDialogs
{
    public void TellDelayed() => CharacterAlertDialog.LoadDialog(GameConsts.Shop.PurchaseDelayedMessage, GameConsts.Shop.PurchaseDelayedTitle, "General.Done".Translate(),
        sentiment: CharacterAlertDialog.DialogSentiment.Positive);
}
