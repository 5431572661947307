/*
 * Keeps the offers and their panels up to date while the game runs. Once the local player is
 * ready, it subscribes to signals and events, and nearly all of them end in a refresh, some with a
 * context that tells the templates what has happened. A refresh updates the local offers and shows
 * them, then asks the server and shows the panels again if that brought something new. The
 * server's offers are also fetched again when the language changes, which is remembered so that a
 * failed attempt is repeated with the next connection.
 */
using Game.Campaign;
using Game.Characters;
using Game.Cloud;
using Game.DailyCalendar;
using Game.Empire;
using Game.LiveEvents;
using Game.Offers.Panels;
using Game.Passes;
using Game.Players;
using Game.Rewards;
using Game.Saves;
using Game.Shop;
using Game.StaticData;
using Game.Summons;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using static Game.Offers.IShopRefreshContext;

namespace Game.Offers;

public sealed partial class OffersManager(
    LocalOffers localOffers, BackendOfferService backendOfferService, IAPBroker broker,
    IOfferPanelLayoutViewModelFactory panelFactory, ILocalPlayerProvider players, IPassManagerProvider passes,
    DiamondPaymentProcessor paymentProcessor, ISaveGameService saves, IInternetConnectionManager connection, ILocalizationManager localization,
    IProjectContextSignalBus signals,
    Lazy<IEmpireManager> empire)
    : SignalListenerBase, IOffersManager
{
    /// <summary>
    /// The language in which the server's offers were last received. Null until that has succeeded,
    /// which makes the next connection try again.
    /// </summary>
    string? lastUpdatedLanguage;

    /// <summary>
    /// Listen reads LocalPlayer without a null check, so it must not run earlier.
    /// </summary>
    public override void Initialize() => players.RunAfterReady(Listen);

    /// <summary>
    /// Local offers come first, so that their panels needn't wait for the server. The context
    /// reaches only the local offers. ForceRefreshAndInvalidate discards the server's state and
    /// then refreshes without force, while ForceRefresh sets force and discards nothing here.
    /// </summary>
    public async Task Refresh(IShopRefreshContext? refreshContext = null,
        BackendOffersRefreshType backendRefreshType = BackendOffersRefreshType.DefaultBehavior)
    {
        if (players.LocalPlayer == null) await players.LocalPlayerAsync;
        localOffers.Refresh(refreshContext);
        ShowPanels();
        if (backendRefreshType == BackendOffersRefreshType.SkipRefresh) return;
        if (backendRefreshType == BackendOffersRefreshType.ForceRefreshAndInvalidate) backendOfferService.Invalidate();
        if (await backendOfferService.Refresh(force: backendRefreshType == BackendOffersRefreshType.ForceRefresh)) ShowPanels();
    }

    /// <summary>
    /// Each subscription to an event is passed as a pair that adds and removes the same handler, so
    /// `listening` can undo it.
    /// </summary>
    void Listen()
    {
        RefreshOn<ShopPurchasedSuccessfullySignal>();
        RefreshOn<OfferTimerFinishedSignal>();
        RefreshOn<BattlePassCycleEndedSignal>();
        RefreshOn<BattlePassCurrentCycleReadySignal>();
        RefreshOn<PremiumBattlePassRevokedSignal>();
        RefreshOn<CampaignStageCompletedSignal>();
        RefreshOn<DailyCalendarCollectedSignal>();
        RefreshOn<InventoryItemDepletedSignal>(signal => new InsufficientFunds([MissingResource.From(signal)]));
        RefreshOn<LiveEventsRefreshedSignal>(signal => new LiveEventsAdded(signal.Events));
        RefreshOn<LocalPlayerLeveledUpSignal>(signal => new PlayerLeveledUp(signal.StartLevel, signal.EndLevel));
        RefreshOn<LocalPlayerPrestigeLeveledUpSignal>(signal => new PrestigeLeveledUp(signal.StartLevel, signal.EndLevel));
        // Only heroes are passed on here, since OnDragonJoined reports dragons. A summon without
        // heroes gives an empty list: the refresh still runs, but no template matches.
        RefreshOn<SummonPerformedSignal>(signal => new CharacterJoined(
            [.. signal.Rewards.Where(reward => reward.rewardType == RewardType.hero)
                .Select(reward => DataLoader.GetCharactersBaseDataByID(reward.itemId)).Where(hero => !hero.IsDragon)]));
        // A castle upgrade passes on its new level, from which the builder offers are created.
        // Other buildings cause a refresh only once everything is built.
        listening.To<EmpireStructureUpgradedSignal>(signals, signal =>
        {
            if (signal.StructureManager is { StructureType: EmpireStructureType.Castle, Level: var level }) Begin(new EmpireCastleStructureLevelUp(level));
            else if (empire.Value.IsEverythingBuilt) Begin();           // when everything is built, the offer of a second builder is useless
        });
        listening.To<LocalPlayerPrestigeStartedSignal>(signals, _ => localOffers.BeginPrestige());
        listening.To<LanguageChangedSignal>(signals, _ => OnLanguageChanged());
        listening.To(() => connection.OnInternetConnectionChanged += OnConnectionChanged, () => connection.OnInternetConnectionChanged -= OnConnectionChanged);
        listening.To(() => paymentProcessor.OnIapActivated += OnPurchaseActivated, () => paymentProcessor.OnIapActivated -= OnPurchaseActivated);

        // Kept in a local variable, so that the handlers are removed from the same player to whom
        // they were added, even if LocalPlayer has changed by then.
        var player = players.LocalPlayer!;
        listening.To(() => player.onPlayerStartedQuest += OnQuestChanged, () => player.onPlayerStartedQuest -= OnQuestChanged);
        listening.To(() => player.onPlayerClaimedQuest += OnQuestChanged, () => player.onPlayerClaimedQuest -= OnQuestChanged);
        listening.To(() => player.OnDragonJoinedPlayer += OnDragonJoined, () => player.OnDragonJoinedPlayer -= OnDragonJoined);
        listening.To(() => player.OnPlayerDailyPackAdded += CountAsBought, () => player.OnPlayerDailyPackAdded -= CountAsBought);
        listening.To(() => player.onPlayerDailyPackUpdated += OnDailyPackUpdated, () => player.onPlayerDailyPackUpdated -= OnDailyPackUpdated);
    }

    /// <summary>
    /// Without createContext, the context is null, and the refresh creates no offers from
    /// templates.
    /// </summary>
    void RefreshOn<TSignal>(Func<TSignal, IShopRefreshContext>? createContext = null)
        => listening.To<TSignal>(signals, signal => Begin(createContext?.Invoke(signal)));
    /// <summary>
    /// Doesn't wait for the refresh, so another signal can start a second one while the first still
    /// waits for the server.
    /// </summary>
    void Begin(IShopRefreshContext? context = null) => Refresh(context).Forget();

    void OnQuestChanged(int questId) => Begin();

    void OnDragonJoined(ICharacter dragon)
    {
        if (!dragon.BaseData.shouldExcludeFromSummon) Begin(new CharacterJoined([dragon.BaseData]));
    }

    void OnPurchaseActivated()
    {
        saves.Save(forceCloudSave: true);
        Begin();
    }

    void OnDailyPackUpdated(string packId)
    {
        // The pack's rewards are updated before the refresh begins. A product that isn't an offer
        // is left alone.
        if (broker.TryGetIAP(packId) is Offer offer) offer.RefreshRewardPack();
        Begin();
    }

    /// Marks the offer for a pack of daily rewards as purchased if the player has received the pack without buying the offer.
    void CountAsBought(string packId)
    {
        // Null means that the product isn't registered yet, in which case the action runs once it
        // is. A product of another kind with this id is skipped.
        if (broker.TryGetIAP(packId) is null or Offer) broker.RunWhenIapRegistered<Offer>(packId, offer =>
        {
            // The flag is raised only around this call, so that a later activation of the same
            // offer counts as an ordinary one.
            offer.IsActivatingRewardPackOnly = true;
            offer.ActivateIAP(players.LocalPlayer!);
            offer.IsActivatingRewardPackOnly = false;
            Begin();
        });
    }

    /// <summary>
    /// Local texts can be changed at once and are shown immediately. Those of the server follow
    /// when it has answered.
    /// </summary>
    void OnLanguageChanged()
    {
        localOffers.UpdateTexts();
        ShowPanels();
        RefreshBackendTexts().Forget();
    }

    void OnConnectionChanged()
    {
        if (connection.IsConnectedToInternet) RefreshBackendTexts().Forget();
    }

    /// Updates the texts of the server's offers, which the server localizes itself. If it can't be reached, tries again with the next connection.
    async Task RefreshBackendTexts()
    {
        // The language is noted before the wait. If the player switches from German to French
        // meanwhile, the answer for German no longer matches and isn't recorded as up to date.
        var language = localization.CurrentLanguage;
        if (language == lastUpdatedLanguage) return;
        // Cleared before the request, so that a failure leaves null and OnConnectionChanged starts
        // a new attempt.
        lastUpdatedLanguage = null;
        backendOfferService.Forget();
        await Refresh(backendRefreshType: BackendOffersRefreshType.ForceRefresh);
        // the player may have changed the language again meanwhile
        if (backendOfferService.HasAny && language == localization.CurrentLanguage) lastUpdatedLanguage = language;
    }
}
