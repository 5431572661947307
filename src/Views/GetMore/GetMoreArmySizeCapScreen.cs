/*
 * Offers more room for heroes in one of two ways, chosen by IsEmpireArmyCapMaxedOut. While the
 * building can still be upgraded, a single button leads to it; after that, the cap is sold for
 * gold or diamonds. RefreshUi redraws the dialog for the current case when it is enabled and
 * whenever the gold, the diamonds or the cap change. Both purchases go through Buy, which closes
 * the dialog on success and otherwise helps the player to get the missing currency.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Players;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.Shop;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.GetMore;

/// Shows how to get room for more heroes: by upgrading the building that provides it or, if that is impossible, by buying it.
public sealed class GetMoreArmySizeCapScreen : ModalPopup, IUIControllerViewVoidPayload
{
    [Inject] readonly IArmyCapSizeManager army = null!;
    [Inject] readonly ArmyCapUpgradeService upgrade = null!;
    [Inject] readonly MapScreensManager router = null!;

    public required SceneObject titlePlace { get; init; }
    public required Label currentCap { get; init; }
    public required Label upgradedCap { get; init; }
    public required SceneObject separatorContainer { get; init; }
    public required Label descriptionText { get; init; }
    public required ActionButton purchaseWithGoldButton { get; init; }
    public required ActionButton purchaseWithDiamondsButton { get; init; }

    public override bool IsSingleInstance => true;

    protected override void OnCreate()
    {
        purchaseWithGoldButton.Clicked += () => Buy(PurchaseCurrency.Gold);
        // This button has two roles, matching what RefreshUi shows on it: a diamond price when the
        // cap is for sale, or the word for upgrading. The case is checked at the click, not when
        // the handler is attached.
        purchaseWithDiamondsButton.Clicked += () =>
        {
            if (army.IsEmpireArmyCapMaxedOut) Buy(PurchaseCurrency.Diamonds);
            else army.FocusOnUpgradableArmyCapStructure();
        };
    }

    /// <summary>
    /// The listeners last only while the dialog is on, so changes made in the meantime are missed.
    /// The direct call to RefreshUi catches up with them.
    /// </summary>
    protected override void OnEnable()
    {
        var player = LocalPlayer!;
        ListenWhileOn(() => player.onPlayerGoldChanged += RefreshUi, () => player.onPlayerGoldChanged -= RefreshUi);
        ListenWhileOn(() => player.onPlayerDiamondsChanged += RefreshUi, () => player.onPlayerDiamondsChanged -= RefreshUi);
        ListenWhileOn(() => army.onArmyCapChanged += RefreshUi, () => army.onArmyCapChanged -= RefreshUi);
        RefreshUi();
    }

    void RefreshUi()
    {
        var isForSale = army.IsEmpireArmyCapMaxedOut;
        // The title depends on whether one more hero still fits. The place is cleared first, since
        // this runs on every change and the ribbons would otherwise pile up.
        titlePlace.Clear().Ribbon(army.CanRecruitMoreHeroes(1) ? "GetMore.ArmyCap" : "GetMore.ArmyCapReached", textSize: 44).Fill();
        descriptionText.Text = (isForSale ? "GetMore.ExpandArmyCapDescription" : "GetMore.ExpandArmyCapViaUpgradeDescription").Translate();
        (currentCap.Text, upgradedCap.Text) = ($"{army.CurrentArmyCap}", $"{army.NextUpgradeArmyCap}");
        // Before the building is maxed out there is nothing to buy, so the next cap, the arrow and
        // the gold button are hidden, leaving the current cap and the upgrade button.
        foreach (var part in new[] { upgradedCap.Object, separatorContainer, purchaseWithGoldButton.Object }) part.SetActive(isForSale);
        (purchaseWithDiamondsButton.Text, purchaseWithDiamondsButton.IsDefault) = (isForSale ? "" : "General.UpgradeVerb".Translate(), !isForSale);
        // Prices belong only to the sale, so the upgrade button keeps its text and gets no price.
        if (!isForSale) return;
        ShowPrice(purchaseWithGoldButton, PurchaseCurrency.Gold, "gold", LocalPlayer!.gold);
        ShowPrice(purchaseWithDiamondsButton, PurchaseCurrency.Diamonds, "diamond", LocalPlayer!.diamonds);
    }

    /// <summary>
    /// The price counts as payable if the player owns at least the cost, so owning exactly the cost
    /// is enough.
    /// </summary>
    void ShowPrice(ActionButton button, PurchaseCurrency currency, string icon, long owned)
    {
        button.SetButtonState(currency);
        button.ShowPrice(icon, upgrade.CostIn(currency).ToGameString(), canPay: owned >= upgrade.CostIn(currency));
    }

    /// <summary>
    /// Tries the purchase first and reacts to a refusal: diamonds lead to a dialog about the
    /// diamonds needed, gold to the general screen for getting more. Both receive the full cost,
    /// not the difference to what the player owns.
    /// </summary>
    void Buy(PurchaseCurrency currency)
    {
        if (upgrade.TryBuy(currency)) CloseIfShowing();
        else if (currency == PurchaseCurrency.Diamonds) CharacterAlertDialog.LoadDiamondsNeededDialog(upgrade.CostIn(currency));
        else router.Open(new GenericGetMoreRequestedSignal(GetMoreType.Gold, isInsufficientFunds: true, upgrade.CostIn(currency)));
    }
}
