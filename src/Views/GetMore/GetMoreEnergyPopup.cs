/*
 * Runs the popup in which the player gets energy by using a refill, paying diamonds or watching an
 * ad. UpdatePayload stores the state and draws what depends on the energy type; Refresh redraws
 * what changes while the popup is open, such as the amount, the price and the buttons. Events,
 * signals, regained focus and a comparison in Update lead to Refresh. The energy manager comes
 * from the state, so UpdatePayload has to run before OnEnable, Update or a tap. Refills and
 * purchases end in OnEnergyReceived, which reports them and may close the popup, while the ad path
 * reports and closes on its own.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Ads;
using Game.Analytics;
using Game.Bars;
using Game.Battles.Costs;
using Game.Currencies;
using Game.Kit;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards.Items;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.StaticData;
using Game.StaticData.Icons;
using Game.Widgets.Hints;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.GetMore;

/// Offers more energy: with a refill item, for diamonds, or for watching an advertisement.
public sealed class GetMoreEnergyPopup : ModalPopup, IUIControllerView<GetMoreEnergyPopup.State>, IUpdate
{
    const string AdPlacement = AdPlacements.PLACEMENT_FREE_ENERGY;

    /// What the energy popup shows. If IsInsufficientFunds is set, it closes as soon as the player has more energy. OnDisableAction is called when it is
    /// closed.
    public sealed record State(EnergyPopupReason ViewState, IPlayerEnergyManager Manager, bool IsInsufficientFunds = false, Action? OnDisableAction = null);

    [Inject] readonly EnergyConfiguration configuration = null!;
    [Inject] readonly IGetMoreEnergyHelper helper = null!;
    [Inject] readonly IAdsManager ads = null!;
    [Inject] readonly IAnalyticsManager analytics = null!;
    /// <summary>
    /// Null until the first UpdatePayload. Energy, Config and Refills are computed from it at each
    /// access, so they follow a replaced payload without further work.
    /// </summary>
    State state = null!;
    /// <summary>
    /// The amount drawn by the last Refresh. If Refresh didn't store it, Update would keep seeing a
    /// difference and redraw in each frame.
    /// </summary>
    int shownEnergy;
    /// <summary>
    /// Set by Report, so that closing adds a "Close" report only if no other action was reported. A
    /// used refill counts even if the popup stayed open after it.
    /// </summary>
    bool didReport;

    /// Called after energy was bought for diamonds.
    public Action? OnPurchase { get; set; }

    public required SceneObject titlePlace { get; init; }
    public required SpriteGraphic energyImage { get; init; }
    public required Label currentEnergyText { get; init; }
    public required Label descriptionText { get; init; }
    public required TimerVisuals timerVisuals { get; init; }
    public required ActionButton useRefillButton { get; init; }
    public required ActionButton buyEnergyButton { get; init; }
    public required ActionButton watchAdButton { get; init; }
    public required TooltipHandler noRefillsTooltip { get; init; }
    public required TopPanelController currencyPanel { get; init; }

    IPlayerEnergyManager Energy => state.Manager;
    EnergyTypeConfiguration Config => configuration.GetForType(Energy.Type);
    int RefillId => GameConsts.Energy.EnergyRefillItemId(Energy.Type);
    int Refills => LocalPlayer!.itemAmount(PurchaseableItemTypes.EnergyRefill, RefillId);

    public void UpdatePayload(State payload)
    {
        state = payload;
        // Cleared first, since a second payload would otherwise add another ribbon to the one
        // already there.
        titlePlace.Clear().Ribbon(GameConsts.Energy.ENERGY_DIALOG_TITLE(Energy.Type), textSize: 47).Fill();
        energyImage.ShowIcon(BattleCurrencySpriteIcons.GetBattleCurrencySprite(Energy.Type.ToBattleCurrencyType())!);
        // The hint about ads depends on the configured gain and on ads being allowed, not on an ad
        // being ready. It can therefore be shown while the ad button is still hidden.
        descriptionText.Text = GameConsts.Energy.ENERGY_DESCRIPTION(Energy.Type)
            + (Config.watchAdEnergyGain > 0 && ads.AreAdsAllowed ? $"\n\n{"Energy.WatchAdForEnergyDescription".Translate()}" : "");
        timerVisuals.SetPrependText(GameConsts.Energy.ENERGY_GET_MORE_TEXT(Energy.Type));
        timerVisuals.TimerSecsPresented = -1;
        var own = Energy.Type.ToEnergyCurrency();
        // RefillCurrency is evaluated only if refills are allowed, because it throws for types
        // that have no refill currency.
        currencyPanel.SetState(new(Config.popup.allowRefills ? [own, RefillCurrency(Energy.Type)] : [own],
            [TopPanelCurrency.Diamond])
        { LtrShouldHidePlusSign = true });
        Refresh();
    }

    /// Updates the displayed energy. Checks it in each frame, since its regeneration raises no event.
    public void Update()
    {
        if (Energy.EnergyRemaining != shownEnergy) Refresh();
    }

    protected override void OnCreate()
    {
        useRefillButton.Clicked += UseRefillTapped;
        buyEnergyButton.Clicked += BuyEnergyTapped;
        watchAdButton.Clicked += WatchAdTapped;
        // Passed as a lambda because the state may not be set yet when the popup is created. The
        // timer thus reads whichever manager is current when it asks.
        timerVisuals.SetRefreshMethod(() => Energy.CurrentSecondsToNextGain);
    }

    protected override void OnEnable()
    {
        // Kept in a local so that the handler is removed from the same manager it was added to,
        // even if UpdatePayload replaces the state in between.
        var energy = Energy;
        ListenWhileOn(() => energy.onEnergyChanged += Refresh, () => energy.onEnergyChanged -= Refresh);
        ListenWhileOn<EnergyRefilledSignal>(Refresh);
        ListenWhileOn<AdReadyChangedSignal>(Refresh);
        // Requested after the listeners are in place, so that a change in the ad's readiness
        // reaches Refresh and can reveal the button.
        ads.RequestLoadPlacement(AdPlacement);
    }

    protected override void OnGainedFocus() => Refresh();

    protected override void OnScreenClosing()
    {
        if (!didReport) Report("Close");
        // Reset so that the next showing of the same popup object starts without a report.
        didReport = false;
        state.OnDisableAction?.Invoke();
    }

    void Refresh()
    {
        shownEnergy = Energy.EnergyRemaining;
        currentEnergyText.Text = Energy.EnergyRemainingOutOfCapString;
        timerVisuals.Object.SetActive(!Energy.IsCapped);

        useRefillButton.Object.SetActive(Config.popup.allowRefills);
        // Changes only the look. The button still takes taps without refills, and UseRefillTapped
        // answers them with the tooltip.
        useRefillButton.SetInteractableAppearance(Refills > 0);
        if (Config.popup.allowRefills)
            useRefillButton.ShowPrice(DataLoader.GetAnyInventoryItemData(PurchaseableItemTypes.EnergyRefill, RefillId)?.iconRef, "1");

        var (price, amount, isSoldOut) = (helper.GetEnergyPopupCostInDiamonds(Energy), helper.GetAmountOnSale(Energy), helper.DidReachRefillLimit(Energy));
        // Only the refill limit disables this button. Too few diamonds merely change how the price
        // is shown: at a price of 50 and 30 diamonds, canPay is false but the button can still be
        // tapped.
        buyEnergyButton.Interactable = !isSoldOut;
        buyEnergyButton.ShowPrice("diamond", $"{price}", canPay: LocalPlayer!.diamonds >= price);
        buyEnergyButton.TopText = isSoldOut ? "Energy.LimitReached".Translate()
            : "Consumables.Counted".Translate(("amount", amount), ("name", GameConsts.Energy.EnergyNameFromType(Energy.Type, amount)));

        // Needs a configured gain, room below the cap and a loaded ad. Interactable isn't touched
        // here, so a refresh during an ad doesn't release the button that WatchAdTapped has
        // disabled.
        watchAdButton.Object.SetActive(Config.watchAdEnergyGain > 0 && !Energy.IsCapped && ads.IsAdReady(AdPlacement));
        watchAdButton.TopText = GameConsts.Energy.WatchAdForEnergyTitle(Config.watchAdEnergyGain);
    }

    void UseRefillTapped()
    {
        if (Refills == 0)
        {
            noRefillsTooltip.ShowTooltip("Energy.NoRefills".Translate());
            return;
        }
        var dialog = CharacterAlertDialog.LoadRefillEnergyDialog(Energy.Type, Energy.EnergyCap);
        dialog.onAccept += () =>
        {
            // Refills is read after TryUseRefill has returned, so the report gets the count as it
            // stands then, not the one from the time of the tap.
            if (helper.TryUseRefill(Energy)) OnEnergyReceived("UseRefill", Refills);
        };
        SetAlertDialog(dialog);
    }

    /// <summary>
    /// The price and amount in the dialog are those at the time of the tap. The purchase itself is
    /// decided by TryBuyWithDiamonds on confirmation; if that returns false, nothing is reported
    /// and the popup stays open. OnPurchase runs last, after the popup may have been closed.
    /// </summary>
    void BuyEnergyTapped() => SetAlertDialog(CharacterAlertDialog.LoadBuyEnergyWithDiamondsDialog(
        helper.GetEnergyPopupCostInDiamonds(Energy), helper.GetAmountOnSale(Energy),
        Energy.Type, Energy.DailyEnergyPurchases, Config.maxRefillsPerDay, buy: () =>
        {
            if (!helper.TryBuyWithDiamonds(Energy)) return;
            OnEnergyReceived("BuyWithDiamonds");
            OnPurchase?.Invoke();
        }));

    void WatchAdTapped()
    {
        // Disabled until the ad completes or fails to begin, so that a second tap can't start
        // another one. Both outcomes have to enable it again, as nothing else does.
        watchAdButton.Interactable = false;
        analytics.ReportAdClicked(AdPlacement);
        // The callback ignores the result it is given and closes the popup in either case.
        // "WatchAd" is reported only if the ad began, whereas the click above is reported
        // regardless.
        var didBegin = helper.ShowFreeEnergyAd(Energy, onComplete: _ =>
        {
            watchAdButton.Interactable = true;
            CloseIfShowing();
        });
        if (didBegin) Report("WatchAd");
        else watchAdButton.Interactable = true;
    }

    /// <summary>
    /// Whether the popup closes depends on ViewState alone; IsInsufficientFunds only goes into the
    /// report. With a reason other than OutOfEnergy it stays open, so the player can get more.
    /// </summary>
    void OnEnergyReceived(string suggestion, int refills = 0)
    {
        Report(suggestion, refills);
        if (state.ViewState == EnergyPopupReason.OutOfEnergy) CloseIfShowing();
    }

    void Report(string suggestion, int refills = 0)
    {
        didReport = true;
        analytics.ReportGetMoreEnergy(Energy.Type, suggestion, ads.IsAdReady(AdPlacement), refills, state.IsInsufficientFunds, Energy.EnergyRemaining);
    }

    /// <summary>
    /// A new energy type that allows refills needs a case here, or UpdatePayload will throw for it.
    /// </summary>
    static TopPanelCurrency RefillCurrency(EnergyType type) => type switch
    {
        EnergyType.PVE => TopPanelCurrency.FullRefillEnergy,
        EnergyType.RuzOriArena => TopPanelCurrency.FullRefillRuzOriArenaTickets,
        EnergyType.Guild => TopPanelCurrency.FullRefillGuildEnergy,
        EnergyType.GuildWeeklyRaid => TopPanelCurrency.FullRefillGuildWeeklyRaidEnergy,
        EnergyType.TowersArena => TopPanelCurrency.FullRefillTowersArenaTickets,
        _ => throw new ArgumentOutOfRangeException(nameof(type), "Unknown energy type!"),
    };
}
