using Engine;
using Engine.Drawing;
using Game.GetMore;
using Game.Kit;
using Game.Players;
using Game.Rewards;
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

/// Where a yes costs something. It is accepted only when the price has been paid.
partial class CharacterAlertDialog : IUpdate
{
    [Inject] readonly IProjectContextSignalBus projectContextSignalBus = null!;
    string usageDescription = "";
    PurchaseCurrency currencyType;
    CurrencyUsage currencyUsage;
    int currencyNeeded;
    Func<int>? costCallback;
    PlayerConsumableItem? neededItem;
    bool subtractNeededItem;
    (int Cost, long Owned)? shownPrice;

    /// Diamonds become gold; are spent; are only to be bought; are counted, and paid by whoever asked.
    public enum CurrencyUsage { Convert = 0, Spend = 1, Buy = 2, Approve = 3 }

    public required ActionButton GoldButton { get; init; }
    public required ActionButton DiamondsButton { get; init; }
    public required ActionButton ItemButton { get; init; }

    /// What the player has of the currency, where the veil would hide it.
    public required Currency balance { get; init; }

    bool IsInDiamonds => currencyType == PurchaseCurrency.Diamonds;
    ActionButton CurrencyButton => IsInDiamonds ? DiamondsButton : GoldButton;
    long Owned => (IsInDiamonds ? LocalPlayer?.diamonds : LocalPlayer?.gold) ?? 0;
    bool OwnsItem => neededItem is { } item && LocalPlayer?.itemAmount(item.type, item.itemID) >= item.itemAmount;

    public static CharacterAlertDialog LoadDiamondsSpendDialog(
        int diamonds, string dialogText, string usageDescription, string? dialogTitle = null, DialogSentiment sentiment = DialogSentiment.Neutral,
        string? adPlacement = null, Still? image = null, PlayerConsumableItem? neededItem = null, CheckboxData? checkboxData = null)
    {
        var dialog = CreateNewAlert();
        dialog.InitCurrencyNeeded(usageDescription, PurchaseCurrency.Diamonds, diamonds, CurrencyUsage.Spend, dialogText, dialogTitle, sentiment, adPlacement, image, checkboxData);
        if (neededItem is not null) dialog.ShowItemOffer(neededItem, subtract: true);
        dialog.Show();
        return dialog;
    }

    /// For a price that falls while the player thinks. When nothing is left of it, the dialog accepts itself.
    public static CharacterAlertDialog LoadUpdatableDiamondsSpendDialog(
        Func<int> costCallback, string dialogText, string usageDescription, string? dialogTitle = null, DialogSentiment sentiment = DialogSentiment.Neutral,
        string? adPlacement = null, Still? image = null, PlayerConsumableItem? neededItem = null, CheckboxData? checkboxData = null)
    {
        var dialog = LoadDiamondsSpendDialog(costCallback(), dialogText, usageDescription, dialogTitle, sentiment, adPlacement, image, neededItem, checkboxData);
        dialog.costCallback = costCallback;
        return dialog;
    }

    public static CharacterAlertDialog LoadUpdatableDiamondsApproveDialog(
        Func<int> costCallback, string dialogText, string? dialogTitle = null, DialogSentiment sentiment = DialogSentiment.Neutral)
    {
        var dialog = LoadUpdatableDiamondsSpendDialog(costCallback, dialogText, usageDescription: "", dialogTitle, sentiment);
        dialog.currencyUsage = CurrencyUsage.Approve;
        return dialog;
    }

    public static CharacterAlertDialog LoadBuyEnergyWithDiamondsDialog(int diamondsCost, int energyValue, EnergyType energyType, int dailyPurchases, int maxDailyPurchases)
        => LoadDiamondsSpendDialog(
            diamondsCost,
            GameConsts.Energy.BuyEnergyWithDiamonds(energyValue, energyType, dailyPurchases, maxDailyPurchases),
            GameConsts.Analytics.Sinks.EnergyTypeToSink(energyType),
            GameConsts.Energy.EnergyNameFromType(energyType).ToUpper(Texts.Language.GetCulture()));

    public static CharacterAlertDialog LoadDiamondsNeededDialog(int totalDiamonds)
    {
        var dialog = CreateNewAlert();
        var missing = totalDiamonds - (dialog.LocalPlayer?.diamonds ?? 0);
        dialog.Init("GetMore.MissingDiamonds".Translate(("amount", missing.ToGameString())), "GetMore.MissingDiamondsTitle".Translate(),
            "GetMore.GetNow".Translate(), GameConsts.GeneralStrings.CancelCapitalized, DialogSentiment.Positive);
        dialog.onAccept += () => dialog.ShowShop(ShopSectionLinkType.Diamonds);
        dialog.Show();
        return dialog;
    }

    public void InitCurrencyNeeded(
        string usageDescription, PurchaseCurrency currencyType, int currencyNeeded, CurrencyUsage diamondsUsage, string dialogText, string? dialogTitle = null,
        DialogSentiment sentiment = DialogSentiment.Neutral, string? adPlacement = null, Still? image = null, CheckboxData? checkboxData = null)
    {
        (this.usageDescription, this.currencyType, this.currencyNeeded, currencyUsage) = (usageDescription, currencyType, currencyNeeded, diamondsUsage);
        if (currencyType is not (PurchaseCurrency.Gold or PurchaseCurrency.Diamonds))
            VududuzLogger.LogReportedError($"Trying to show alert dialog for unsupported currency: {currencyType}");
        Init(dialogText, dialogTitle, Ok, adPlacement is null ? "General.Back".Translate() : null, sentiment, image, checkboxData);
        AcceptButton.Object.SetActive(false);
        CurrencyButton.Object.SetActive(true);
        balance.Object.SetActive(true);
        balance.Icon.SetSpriteState(currencyType);
        ShowPrice();
    }

    /// The player may pay with this instead.
    public void ShowItemOffer(PlayerConsumableItem item, bool subtract)
    {
        (neededItem, subtractNeededItem) = (item, subtract);
        ItemButton.Object.SetActive(true);
        ItemButton.ShowPrice(DataLoader.GetAnyInventoryItemData(item.type, item.itemID)?.iconRef, $"{item.itemAmount}", OwnsItem);
    }

    public void Update()
    {
        if (!balance.Object.ActiveSelf) return;
        currencyNeeded = costCallback?.Invoke() ?? currencyNeeded;
        if (costCallback is null || currencyNeeded >= 1) ShowPrice();
        else
        {
            Dismiss(didAccept: true);
            CloseIfShowing();
        }
    }

    public void DiamondsAccepted()
    {
        if (LocalPlayer is { } player && player.diamonds >= currencyNeeded && PayDiamonds(player)) Dismiss(didAccept: true);
        else
        {
            Close();
            LoadDiamondsNeededDialog(currencyNeeded);
        }
    }

    public void GoldAccepted()
    {
        if (Owned < currencyNeeded) OfferMore();
        else if (currencyUsage != CurrencyUsage.Spend) Dismiss(didAccept: true);
        else if (currencyType != PurchaseCurrency.Gold) VududuzLogger.LogError($"Tried using {currencyType} currency - not currently supported");
        else if (LocalPlayer?.SpendGold(currencyNeeded, usageDescription) == true) Dismiss(didAccept: true);
    }

    public void ItemAccepted()
    {
        if (!OwnsItem)
        {
            Close();
            ShowShop(ShopSectionLinkType.None);
            return;
        }
        if (subtractNeededItem) LocalPlayer!.SubtractItemFromInventory(neededItem!.type, neededItem.itemID, neededItem.itemAmount);
        Dismiss(didAccept: true);
    }

    public void ShowShop(ShopSectionLinkType linkType)
        => projectContextSignalBus.TryFire(new ToggleMainTabBarSignal(MainTabBarButtonType.Shop, new ShopScreenState(linkType)));

    bool PayDiamonds(IPlayer player) => currencyUsage switch
    {
        CurrencyUsage.Convert => GoldSystem.ConvertDiamondsForMissingGold(player, currencyNeeded, usageDescription),
        CurrencyUsage.Spend => player.SpendDiamonds(currencyNeeded, usageDescription),
        _ => currencyUsage == CurrencyUsage.Approve,
    };

    void OfferMore()
    {
        Close();
        if (IsInDiamonds) ShowShop(ShopSectionLinkType.Diamonds);
        else projectContextSignalBus.TryFire(new GenericGetMoreRequestedSignal(GetMoreType.Gold, isInsufficientFunds: Owned < currencyNeeded));
    }

    void ShowPrice()
    {
        if (shownPrice == (currencyNeeded, Owned)) return;
        shownPrice = (currencyNeeded, Owned);
        CurrencyButton.ShowPrice(IsInDiamonds ? "diamond" : "gold", currencyNeeded.ToGameString(), canPay: Owned >= currencyNeeded);
        balance.AmountLabel.Text = Owned.ToGameString();
    }
}
