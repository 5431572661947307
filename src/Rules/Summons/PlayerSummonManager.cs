/*
 * Keeps the player's summons in step with the season, his progress and events, and performs
 * summons. Season changes, completed stages and unlocked features lead to RefreshSummons, which
 * updates the configurations, attaches the events and announces the change. PerformSummons lets a
 * HeroSummonRoller work on a draft, and Commit writes it to the player's data together with the
 * price and rewards. The two must not overlap: while isSummoning is set, RefreshSummons and
 * AttachEvents only set isRefreshDue, and the refresh follows when the summon ends. Initialize
 * must run first, since it subscribes to the triggers.
 */
using Game.Campaign;
using Game.Characters;
using Game.Players;
using Game.Players.Seasons;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData;
using Game.Summons.Featured;
using Game.Summons.Rolling;
using Game.Summons.Running;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Summons;

public sealed partial class PlayerSummonManager(
    ILocalPlayerProvider players, ISummonDefinitions definitions, SummonRunner runner, ISaveGameService saves, IProjectContextSignalBus signals,
    ITimeProvider clock, FeaturedSummonEventFetcher events, Lazy<ISeasonManager> seasons, Lazy<ISagaProgressManager> saga,
    Lazy<IUnlockConditionsManager> conditions, Lazy<IPlayerShardsManager> shards)
    : SignalListenerBase, IPlayerSummonManager
{
    const int HEROES_TO_DISPLAY = 3;

    readonly Dictionary<int, IReadOnlyList<PlayerReward>> heroesToDisplay = [];
    bool isSummoning, isRefreshDue;

    public event Action? onSummonPerformed;

    public IReadOnlyList<SummonInstanceData> SummonsData => Player.data.summonsData;

    IPlayer Player => players.Player;
    Season? CurrentSeason => seasons.Value.CurrentSeason;

    /// <summary>
    /// Waits for the local player, whose data each refresh reads. Completed stages only need
    /// RefreshSummons, since they can unlock summons but leave the season's heroes as they are.
    /// </summary>
    public override void Initialize() => players.RunWhenLocalPlayerReady(_ =>
    {
        listening.To(() => seasons.Value.OnSeasonUpdated += RefreshAllSummons, () => seasons.Value.OnSeasonUpdated -= RefreshAllSummons);
        listening.To(() => seasons.Value.OnSeasonEnded += RefreshAllSummons, () => seasons.Value.OnSeasonEnded -= RefreshAllSummons);
        listening.To<CampaignStageCompletedSignal>(signals, _ => RefreshSummons());
        listening.To<FeatureUnlockedSignal>(signals, _ => RefreshAllSummons());
        listening.To<FeaturedSummonEventsReceivedSignal>(signals, _ =>
        {
            AttachEvents();
            Announce();
        });
        RefreshAllSummons();
    });

    public async Task<IReadOnlyList<PerformSummonResult>?> PerformSummons(
        CancellationToken token, SummonInstanceData summonInstance, int amount, int bonusAmount, Action<IReadOnlyList<PerformSummonResult>> take,
        IReadOnlyCollection<int>? excludedHeroIds = null)
    {
        return await runner.RunExclusive(token, Summon, null);

        async Task<IReadOnlyList<PerformSummonResult>?> Summon()
        {
            if (summonInstance is { Config.isHeroPoolSummon: true, IsHeroPoolAvailable: false })
            {
                VududuzLogger.LogReportedErrorOnce(
                    "Hero pool summon attempted while the pool is closed", $"HeroPoolSummonWhileClosed-{summonInstance.Config.fixedId}");
                return null;
            }
            var roller = new HeroSummonRoller(Player, summonInstance, bonusAmount, excludedHeroIds ?? [], CurrentSeason?.SummonAllowedHeroes, Commit);
            isSummoning = true;
            try
            {
                return await runner.Run(token, roller, amount + bonusAmount) switch
                {
                    SummonRunOutcome.Completed => roller.Results,
                    SummonRunOutcome.CancelledAfterReport => [],
                    _ => null,
                };
            }
            finally
            {
                // Also runs after an exception or a cancellation. The flag must be cleared first,
                // otherwise RefreshSummons would postpone itself again.
                isSummoning = false;
                if (isRefreshDue) RefreshSummons();
            }
        }

        // Writes the draft, the multipliers, the counter, the price and the rewards in one
        // transaction, so that they are saved together. Listeners are told after it has ended and
        // so see the finished state.
        void Commit(HeroSummonRoller roller)
        {
            using (saves.BeginTransaction())
            {
                summonInstance.DeepCopy(roller.Draft);
                Player.data.boostedHeroMultipliers = roller.DraftMultipliers;
                events.SyncAllBoostedHeroMultipliers(Player.data);
                // Free summons don't count: 10 paid and 1 free give 11 results, but the counter
                // gets 10.
                if (summonInstance.Config.cost is { } cost) Player.data.UpdateSummonCounter(cost.currency, 0, amount);
                take(roller.Results);
            }
            if (roller.DidEventEnd) SafeInvoker.Run(() => signals.TryFire(new BoostedSummonStateChangedSignal()));
            // Raised for summons without a price too, unlike SummonPerformedSignal below.
            SafeInvoker.Run(() => onSummonPerformed?.Invoke());
            var grantedRewards = roller.Results.SelectMany(result => (PlayerReward?[])[result.reward, result.extraReward]).OfType<PlayerReward>();
            // without a price, the summon was made by a workshop, which gives its heroes later
            if (summonInstance.Config.cost is not null) SafeInvoker.Run(() => signals.TryFire(new SummonPerformedSignal([.. grantedRewards])));
        }
    }

    public bool ShouldSkipBackendCheck(SummonInstanceData summonInstance, int amount) => HeroSummonRoller.AreAllPredefined(Player, summonInstance, amount);

    public RewardBundle GetPossibleRewards(SummonInstanceData summonInstance) => HeroSummonRoller.PoolOf(summonInstance, CurrentSeason?.SummonAllowedHeroes);

    public Func<PlayerReward, int>? GetNewLegendaryWeightMultiplier(SummonInstanceData summonInstance) =>
        HeroSummonRoller.GetNewLegendaryWeightMultiplier(Player, summonInstance);

    /// <summary>
    /// Whole summons only: 25 tokens at a price of 10 make 2. Requiring an amount above 0 prevents
    /// a division by zero.
    /// </summary>
    public int CountPossibleSummons(SummonConfigData summonConfig) => summonConfig is { shouldHideInTavern: false, cost: { amount: > 0 } cost }
        ? Player.itemAmount(PurchaseableItemTypes.Collectible, cost.currency.ToItemId()) / cost.amount
        : 0;

    public SummonInstanceData? GetFixedSummonInstance(int fixedId) => SummonsData.FirstOrDefault(summon => summon.Config.fixedId == fixedId);

    /// <summary>
    /// An open hero pool ends with its event, a closed one gives 0. Other summons end with the
    /// season if it lists their fixedId, and give 0 if it doesn't or is over.
    /// </summary>
    public long GetSummonEndTime(SummonInstanceData summonInstance)
    {
        if (summonInstance.IsHeroPoolAvailable) return summonInstance.featuredSummonEventData!.eventDto!.endTime;
        if (summonInstance.Config.isHeroPoolSummon || CurrentSeason?.Config is not { } season || !season.EndDate.isInFuture(clock)) return 0;
        for (var i = 0; i < season.SummonConfigs.Count; i++)
            if (season.SummonConfigs[i].fixedId == summonInstance.Config.fixedId) return season.EndDate;
        return 0;
    }

    public long GetSecondsUntilSummonEndTime(SummonInstanceData summonInstance) =>
        GetSummonEndTime(summonInstance) is >= 1 and var end ? end.LocalSecondsUntilTimestamp(clock) : 0;

    /// <summary>
    /// HasTimeLimit must be checked too, since 0 seconds can mean both no end and already over. A
    /// time-limited summon without a known end counts as closed.
    /// </summary>
    public bool IsOpen(SummonInstanceData summonInstance) => summonInstance.Config is { shouldHideInTavern: false } config
        && (!config.HasTimeLimit || GetSecondsUntilSummonEndTime(summonInstance) > 0);

    /// <summary>
    /// GetHeroesToDisplay also fixes its random selection here, so the preloaded heroes are the
    /// ones shown later, until the selection is cleared.
    /// </summary>
    public IReadOnlyCollection<int> GetCharactersToPreallocateIds() =>
    [
        .. SummonsData.Where(summon => !summon.Config.shouldHideInTavern).SelectMany(GetHeroesToDisplay).Select(hero => hero.itemId)
            .Concat(CurrentSeason?.SummonAllowedHeroes ?? []).Distinct(),
    ];

    /// The heroes to show with a summon. They are selected on the first call, which can also come from preloading.
    public IReadOnlyList<PlayerReward> GetHeroesToDisplay(SummonInstanceData summonInstance)
    {
        if (heroesToDisplay.GetValueOrDefault(summonInstance.Config.fixedId) is { } known) return known;
        var seasonal = CurrentSeason?.SummonAllowedHeroes ?? [];
        var others = GetPossibleRewards(summonInstance).GetFilteredProbabilities(reward => seasonal.Contains(reward.itemId));
        return heroesToDisplay[summonInstance.Config.fixedId] = [.. others.RandomElements(HEROES_TO_DISPLAY).Select(entry => entry.playerReward!.GetCopy())];
    }

    public int AddBonusDragonCoins(PlayerReward dragonReward)
    {
        if (dragonReward.AsCharacterBaseData is not { IsDragon: true } dragon) return 0;
        var cost = shards.Value.GetShardsCost(dragon);
        // A whole dragon counts as the shards it costs. If the player lacks the dragon, its cost
        // is covered first: with a cost of 50, 40 in stock and 25 new shards, 40 + 25 - 50 = 15
        // give coins, with 5 new ones none. The new shards are added to the stock here, so call
        // this before the reward itself is given.
        var amount = dragonReward.IsCharacterReward ? cost : dragonReward.amount;
        // Shards that are needed to summon the dragon itself give no coins.
        if (!Player.HasCharacterInArmy(dragon.id)) amount = Math.Min(amount, shards.Value.GetShardCount(dragon.id) + amount - cost);
        if (amount <= 0 || DataLoader.GameEconomyData.DragonSummonCoinsConfig[dragon.Rarity] is not { } coinsPerShard) return 0;

        // Shards beyond those needed for the maximum rank have their own rate. Of 15 shards with
        // 10 remaining, 10 earn BaseCoins and 5 MaxedCoins each.
        var useful = Math.Min(amount, shards.Value.GetDragonShardsRemainingForMaxRank(dragon.id, dragon.Rarity));
        var coins = coinsPerShard.BaseCoins * useful + coinsPerShard.MaxedCoins * (amount - useful);
        Player.AddItemToInventory(PurchaseableItemTypes.DragonShopCurrency, ITEM_ID_DRAGON_SHOP_CURRENCY, coins);
        return coins;
    }

    public void RefreshFeaturedSummonEvents()
    {
        events.LoadIfDue();
        if (!events.AreAttached(Player.data)) AttachEvents();
    }

    public void MarkBoostedHeroMultiplierNotified(int heroId)
    {
        if (Player.data.boostedHeroMultipliers?.GetValueOrDefault(heroId) is not { } boost) return;
        boost.MarkCurrentMultiplierNotified();
        events.SyncAllBoostedHeroMultipliers(Player.data);
    }

    /// <summary>
    /// For changes that can affect the events or the season's heroes. The selection is cleared
    /// before RefreshSummons announces, so that screens reacting to it get new heroes.
    /// </summary>
    void RefreshAllSummons()
    {
        events.Load();
        heroesToDisplay.Clear();                                  // the new season has other heroes
        RefreshSummons();
    }

    /// Updates the kinds of summons that are available to the player. Postponed while a summon is in progress, since its data must not change.
    void RefreshSummons()
    {
        isRefreshDue = isSummoning;
        if (isSummoning) return;
        var seasonal = CurrentSeason?.Config.SummonConfigs ?? [];
        foreach (var config in definitions.FixedSummons)
        {
            // A seasonal summon can replace a permanent one with the same id and continues its counters.
            var offered = seasonal.FirstOrDefault(one => one.fixedId == config.fixedId && IsUnlocked(one)) ?? (IsUnlocked(config) ? config : null);
            if (offered == null) continue;
            // An existing instance only gets a new config and so keeps its counters. It must be a
            // copy, because AttachEvents sets shouldHideInTavern in it and would otherwise change
            // the shared definition.
            if (GetFixedSummonInstance(config.fixedId) is { } known) known.config = offered.GetCopy();
            else Player.data.summonsData.Add(new() { config = offered.GetCopy() });
        }
        // Runs after the loop, which has already given a summon its permanent config if that is
        // unlocked. Left to remove are ids that are no longer defined, and seasonal configs that
        // the current season doesn't list; without a season that is every seasonal one. Their
        // counters go with them.
        Player.data.summonsData.RemoveAll(summon => definitions.FixedSummons.All(config => config.fixedId != summon.Config.fixedId)
            || summon.Config.isSeasonalSummon && seasonal.All(config => config.fixedId != summon.Config.fixedId));
        AttachEvents();
        Announce();
    }

    /// Tells the list of summons, and screens that show a single summon, to update themselves.
    void Announce()
    {
        signals.TryFire(new SummonListRefreshedSignal());
        signals.TryFire(new BoostedSummonStateChangedSignal());
    }

    void AttachEvents()
    {
        // Keeps a refresh that is already due. The later RefreshSummons calls this method again,
        // so the events are attached then.
        isRefreshDue |= isSummoning;
        if (isSummoning) return;
        // While boosted summons are locked, hero pools are hidden; the next RefreshSummons
        // replaces the changed config with a fresh copy.
        if (conditions.Value.IsUnlocked(UnlockItemType.BoostedSummons)) events.Attach(Player, CurrentSeason?.SummonAllowedHeroes);
        else
            foreach (var pool in SummonsData.Where(summon => summon.Config.isHeroPoolSummon)) pool.Config.shouldHideInTavern = true;
    }

    /// <summary>
    /// Stages must be completed on normal difficulty. A condition that no case covers throws, which
    /// ends the whole refresh.
    /// </summary>
    bool IsUnlocked(SummonConfigData summon) => summon.unlockCondition switch
    {
        null or { unlockConditionType: UnlockConditionType.None } => true,
        { unlockConditionType: UnlockConditionType.StageCompleted, unlockingStageId: { } stage } => saga.Value.DidCompleteStage(stage, SagaDifficulty.Normal),
        { unlockConditionType: UnlockConditionType.FeatureUnlocked, unlockableFeature: var feature } => conditions.Value.IsUnlocked(feature),
        var unknown => throw new ArgumentOutOfRangeException(nameof(summon), unknown.unlockConditionType, null),
    };
}
