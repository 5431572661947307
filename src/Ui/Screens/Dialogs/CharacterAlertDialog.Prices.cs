using Engine;
using Engine.Drawing;
using Game.GetMore;
using Game.Kit;
using Game.Players;
using Game.Screens.Routing;
using Game.Shop;
using Game.StaticData;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Screens.Dialogs;

/// The part of the alert dialog that asks for a price. It only shows the price and checks the balance; the caller's `buy` action must then take the price and
/// give the purchased item.
partial class CharacterAlertDialog : IUpdate
{
    [Inject] readonly IProjectContextSignalBus projectContextSignalBus = null!;
    [Inject] readonly MapScreensManager router = null!;
    PurchaseCurrency currencyType;
    int currencyNeeded;
    Func<int>? costCallback;
    Action? buy;
    ItemOffer? itemOffer;
    bool isAccepted;
    (int Cost, long Owned)? shownPrice;

    /// An item with which the player can pay instead of the price. `Use` is then called instead of the caller's `buy` action.
    public sealed record ItemOffer(PlayerConsumableItem Item, Action Use);

    public required ActionButton GoldButton { get; init; }
    public required ActionButton DiamondsButton { get; init; }

    /// A button for watching an advertisement instead of paying. Callers who show it must handle its click themselves.
    public required ActionButton AdButton { get; init; }
    public required ActionButton ItemButton { get; init; }

    /// The player's gold or diamonds, depending on the currency of the price. Shown in the dialog, since the top panel is covered.
    public required Currency balance { get; init; }

    bool IsInDiamonds => currencyType == PurchaseCurrency.Diamonds;
    bool HasShop => router.HasRoute(new ShopRequestedSignal(new(ShopSectionLinkType.Diamonds)));
    bool CanGetMore => IsInDiamonds ? HasShop : router.HasRoute(new GenericGetMoreRequestedSignal(GetMoreType.Gold, isInsufficientFunds: true));
    ActionButton CurrencyButton => IsInDiamonds ? DiamondsButton : GoldButton;
    long Owned => (IsInDiamonds ? LocalPlayer?.diamonds : LocalPlayer?.gold) ?? 0;
    bool OwnsItem => itemOffer?.Item is { } item && LocalPlayer?.itemAmount(item.type, item.itemID) >= item.itemAmount;

    public static CharacterAlertDialog LoadDiamondsSpendDialog(
        int diamonds, string dialogText, Action? buy, string? dialogTitle = null, DialogSentiment sentiment = DialogSentiment.Neutral,
        string? adPlacement = null, StaticSprite? image = null, ItemOffer? itemOffer = null, CheckboxData? checkboxData = null)
    {
        var dialog = CreateNewAlert();
        dialog.InitCurrencyNeeded(PurchaseCurrency.Diamonds, diamonds, dialogText, buy, dialogTitle, sentiment, adPlacement, image, checkboxData);
        if (itemOffer is not null) dialog.ShowItemOffer(itemOffer);
        dialog.Show();
        return dialog;
    }

    /// A dialog with a price that decreases over time. When it reaches 0, the dialog is accepted automatically.
    public static CharacterAlertDialog LoadUpdatableDiamondsSpendDialog(
        Func<int> costCallback, string dialogText, Action? buy, string? dialogTitle = null, DialogSentiment sentiment = DialogSentiment.Neutral,
        string? adPlacement = null, StaticSprite? image = null, ItemOffer? itemOffer = null, CheckboxData? checkboxData = null)
    {
        var dialog = LoadDiamondsSpendDialog(costCallback(), dialogText, buy, dialogTitle, sentiment, adPlacement, image, itemOffer, checkboxData);
        (dialog.costCallback, dialog.shownPrice) = (costCallback, null);
        dialog.ShowPrice();
        return dialog;
    }

    /// Asks whether the player accepts a price that decreases over time. Doesn't take the price: handle onAccept for that.
    public static CharacterAlertDialog LoadUpdatableDiamondsApproveDialog(
        Func<int> costCallback, string dialogText, string? dialogTitle = null, DialogSentiment sentiment = DialogSentiment.Neutral)
        => LoadUpdatableDiamondsSpendDialog(costCallback, dialogText, buy: null, dialogTitle, sentiment);

    public static CharacterAlertDialog LoadBuyEnergyWithDiamondsDialog(
        int diamondsCost, int energyValue, EnergyType energyType, int dailyPurchases, int maxDailyPurchases, Action buy)
        => LoadDiamondsSpendDialog(
            diamondsCost,
            GameConsts.Energy.BuyEnergyWithDiamonds(energyValue, energyType, dailyPurchases, maxDailyPurchases),
            buy,
            GameConsts.Energy.EnergyNameFromType(energyType).InCapitals());

    public static CharacterAlertDialog LoadDiamondsNeededDialog(int totalDiamonds)
    {
        var dialog = CreateNewAlert();
        var missing = totalDiamonds - (dialog.LocalPlayer?.diamonds ?? 0);
        dialog.Init("GetMore.MissingDiamonds".Translate(("amount", missing.ToGameString())), "GetMore.MissingDiamondsTitle".Translate(),
            dialog.HasShop ? "GetMore.GetNow".Translate() : Ok, dialog.HasShop ? GameConsts.GeneralStrings.CancelCapitalized : null, DialogSentiment.Positive);
        if (dialog.HasShop) dialog.onAccept += () => dialog.ShowShop(ShopSectionLinkType.Diamonds);
        dialog.Show();
        return dialog;
    }

    public void InitCurrencyNeeded(
        PurchaseCurrency currencyType, int currencyNeeded, string dialogText, Action? buy, string? dialogTitle = null,
        DialogSentiment sentiment = DialogSentiment.Neutral, string? adPlacement = null, StaticSprite? image = null, CheckboxData? checkboxData = null)
    {
        (this.currencyType, this.currencyNeeded, this.buy) = (currencyType, currencyNeeded, buy);
        if (currencyType is not (PurchaseCurrency.Gold or PurchaseCurrency.Diamonds))
            VududuzLogger.LogReportedError($"Trying to show alert dialog for unsupported currency: {currencyType}");
        Init(dialogText, dialogTitle, Ok, adPlacement is null ? "General.Back".Translate() : null, sentiment, image, checkboxData);
        AcceptButton.Object.SetActive(false);
        CurrencyButton.Object.SetActive(true);
        balance.Object.SetActive(true);
        balance.MoreButton.Object.SetActive(CanGetMore);
        balance.Icon.SetSpriteState(currencyType);
        ShowPrice();
    }

    public void ShowItemOffer(ItemOffer offer)
    {
        itemOffer = offer;
        var item = offer.Item;
        ItemButton.Object.SetActive(true);
        ItemButton.ShowPrice(DataLoader.GetAnyInventoryItemData(item.type, item.itemID)?.iconRef, $"{item.itemAmount}", OwnsItem);
    }

    public void Update()
    {
        if (isStillOpen?.Invoke() == false) CloseIfShowing();
        else if (balance.Object.ActiveSelf) FollowPrice();
    }

    void FollowPrice()
    {
        currencyNeeded = costCallback?.Invoke() ?? currencyNeeded;
        if (costCallback is null || currencyNeeded >= 1) ShowPrice();
        else
        {
            Accept(buy);
            CloseIfShowing();
        }
    }

    public void DiamondsAccepted()
    {
        if (Owned >= currencyNeeded) Accept(buy);
        else
        {
            Close();
            LoadDiamondsNeededDialog(currencyNeeded);
        }
    }

    public void GoldAccepted()
    {
        if (Owned < currencyNeeded) OfferMore();
        else Accept(buy);
    }

    public void ItemAccepted()
    {
        if (OwnsItem) Accept(itemOffer!.Use);
        else if (HasShop)
        {
            Close();
            ShowShop(ShopSectionLinkType.None);
        }
    }

    public void ShowShop(ShopSectionLinkType linkType)
        => projectContextSignalBus.TryFire(
            new ToggleMainTabBarSignal(MainTabBarButtonType.Shop, new ShopScreenState(linkType), shouldIgnoreInvisibility: true));

    /// Accepts the dialog. Only the first call has an effect, so that nothing is bought twice.
    void Accept(Action? action)
    {
        if (isAccepted) return;
        isAccepted = true;
        onAccept = action + onAccept;
        Dismiss(didAccept: true);
    }

    /// Opens the shop or another way to get more of the currency. Does nothing if there is no such way.
    void OfferMore()
    {
        if (!CanGetMore) return;
        Close();
        if (IsInDiamonds) ShowShop(ShopSectionLinkType.Diamonds);
        else projectContextSignalBus.TryFire(new GenericGetMoreRequestedSignal(GetMoreType.Gold, isInsufficientFunds: Owned < currencyNeeded));
    }

    void ShowPrice()
    {
        if (shownPrice == (currencyNeeded, Owned)) return;
        shownPrice = (currencyNeeded, Owned);
        CurrencyButton.ShowPrice(IsInDiamonds ? "diamond" : "gold",
            costCallback is null ? $"{currencyNeeded}" : currencyNeeded.ToGameString(), canPay: Owned >= currencyNeeded);
        balance.AmountLabel.Text = Owned.InFull();
    }
}
