/*
 * Sells one guild pack through a chain of dialogs. Request checks the player's diamonds and opens
 * a confirmation; accepting it calls Wait, which opens a processing dialog, and then the inherited
 * Buy. HandlePurchaseFlowCompleted ends the chain: it closes the dialogs and shows the rewards or
 * an error. The two dialog fields are the state of this chain, so they block a second request and
 * tell IsAwaitingPurchaseForOffer whether a result is still due.
 */
using Engine;
using Game.Completion;
using Game.Guilds.GuildShop;
using Game.Players;
using Game.Screens.Dialogs;
using Game.Shop;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Screens.Dialogs.CharacterAlertDialog;

namespace Game.Offers.Panels;

/// Offers a pack that costs diamonds and also gives a reward to the other members of the guild. Shows a dialog until the server has confirmed the purchase.
public sealed class GuildDiamondsPackShopOfferPanelView : GuildCoinsPackShopOfferPanelView
{
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly ICompletionScreenPayloadCreator payloads = null!;
    /// <summary>
    /// Either field may still refer to a dialog that was closed elsewhere, so readers check IsAlive
    /// and not just null.
    /// </summary>
    CharacterAlertDialog? confirmationDialog, processingDialog;

    /// <summary>
    /// The inherited Build creates the parts and hands them to this callback, which only decides
    /// the component that receives them. This panel has no gift buttons.
    /// </summary>
    public static new GuildDiamondsPackShopOfferPanelView Build(SceneObject root) => Build(root, parts => root.Add(new GuildDiamondsPackShopOfferPanelView
    {
        background = parts.Scenery,
        giftButtons = [],
        titleText = parts.Title,
        myRewardCell = parts.Mine,
        guildMembersRewardCell = parts.Theirs,
        totalCoinsAmountText = parts.Text,
        purchaseButton = parts.Button,
        calendarButton = parts.Calendar,
        calendarBadge = parts.Days,
    }));

    /// <summary>
    /// True from the moment the player accepts the confirmation until CloseDialogs runs. An open
    /// confirmation alone does not count.
    /// </summary>
    public bool IsAwaitingPurchaseForOffer(Offer offer) => processingDialog is { IsAlive: true } && IsShowing(offer);

    /// Called with the result of the purchase. After a timeout, the rewards may still be sent to the inbox.
    public void HandlePurchaseFlowCompleted(Offer offer, bool isPurchased, bool isTimedOut)
    {
        // A result for another offer must not close the dialogs of the one on display.
        if (!IsShowing(offer)) return;
        CloseDialogs();
        // A purchase without rewards and a timeout both end here with nothing but the closed
        // dialogs; only a definite failure shows the error.
        if (isPurchased && offer.Rewards.Count > 0)
            signals.TryFire(new ShowCompletionScreenSignal(payloads.CreatePayloadForRewards(offer.Rewards, title: null)));
        else if (!isPurchased && !isTimedOut)
            LoadDialog(GameConsts.Shop.PurchaseErrorRetryText, GameConsts.Shop.PurchaseErrorRetryTitle,
                "General.Ok".Translate(), sentiment: DialogSentiment.Negative);
    }

    /// <summary>
    /// Dialogs opened for the previous offer must not outlast it, because their accept handler
    /// still holds that offer.
    /// </summary>
    protected override void Setup(OfferPanelViewModel offer) => CloseDialogs();
    protected override void OnDestroy() => CloseDialogs();

    protected override void ShowRewards(OfferPanelViewModel offer)
    {
        // Comes before the check for rewards, so the button is hidden for an offer without rewards
        // too.
        calendarButton.Object.SetActive(false);
        if (offer.Rewards is not [var first, ..]) return;
        myRewardCell.LoadReward(first);
        // The members' reward comes from the shop's configuration, not from the offer.
        guildMembersRewardCell.LoadReward(GuildShopDataConfig.GUILD_DIAMONDS_OFFER_MEMBERS_REWARD);
        totalCoinsAmountText.RichText = offer.DescriptionText;
    }

    protected override void Request(Offer offer)
    {
        // Repeated clicks do nothing while a dialog is open, so one panel can't start two
        // purchases at once.
        if (confirmationDialog is { IsAlive: true } || processingDialog is { IsAlive: true }) return;
        var price = PurchaseService.GetPrice(offer);
        // With 300 diamonds and a price of 500 the purchase stops here; exactly 500 is enough.
        // Without a local player the comparison with null is false, and the confirmation opens.
        if (offer.currency == PurchaseCurrency.Diamonds && players.LocalPlayer?.diamonds < price)
        {
            LoadDiamondsNeededDialog((int)price);
            return;
        }
        confirmationDialog = LoadDialog("Shop.Guild.DiamondsPack.Confirm".Translate(), offer.DisplayName, okStringLeft: "",
            GameConsts.GeneralStrings.CancelCapitalized, DialogSentiment.Positive, okStringRight: price.ToGameString(),
            okStringTop: GameConsts.GeneralStrings.ConfirmCapitalized, acceptButtonIconSprite: PriceStyleSelector.Icon(offer));
        // Wait comes first so that processingDialog is already set if the result arrives while Buy
        // is still running.
        confirmationDialog.onAccept += () =>
        {
            Wait(offer);
            Buy(offer);
        };
    }

    bool IsShowing(Offer offer) => ViewModel?.Id == offer.Id;

    void Wait(Offer offer)
    {
        processingDialog = LoadDialog(GameConsts.Shop.PurchaseBeingProcessedTitle, offer.DisplayName);
        processingDialog.DisableDismissAndClose();
        (processingDialog.AcceptButton.IsLoading, processingDialog.AcceptButton.Interactable) = (true, false);
    }

    void CloseDialogs()
    {
        // Skips dialogs that are already gone. Clearing the fields afterwards returns the panel to
        // its idle state.
        foreach (var dialog in new[] { confirmationDialog, processingDialog })
            if (dialog is { IsAlive: true }) dialog.Close();
        (confirmationDialog, processingDialog) = (null, null);
    }
}
