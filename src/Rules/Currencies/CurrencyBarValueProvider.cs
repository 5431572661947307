/*
 * Turns a top bar currency into a bundle of delegates that read its amount, icon, text, state and
 * timer on demand. For asks the registered sources first and falls back to the switch in
 * DefaultSource. Most arms use small builders: Item reads an inventory amount, and Goods, Refills
 * and Daily replace parts of its result, while WithCap adds a limit to a count. Watchers come from
 * On and can be joined with +, so that a change in either event updates the bar.
 */
using Game.Arena;
using Game.Artifacts;
using Game.HexIsland;
using Game.Players;
using Game.Players.Energy;
using Game.Saves;
using Game.StaticData;
using Game.StaticData.Economy;
using Game.StaticData.Icons;
using Game.Summons;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Currencies.TopPanelCurrency;
using static Game.Players.Energy.IPlayerEnergyManager;
using static Game.Rewards.Items.ConsumableItemSystem;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;
using Kind = Game.Rewards.Items.PurchaseableItemTypes;

namespace Game.Currencies;

/// Provides the values of all currencies in the top bar. Services of features are only created for the bars that need them.
public sealed class CurrencyBarValueProvider(ILocalPlayerProvider players, IProjectContextSignalBus signals, Container services)
{
    /// <summary>
    /// Colours only the count in WithCap's text, not the cap behind it.
    /// </summary>
    const string OverCapColor = "#FF5039";

    /// <summary>
    /// Looked up at each use, so the amount delegates read whoever is the local player at that
    /// moment. LocalPlayer must be set before they run.
    /// </summary>
    IPlayer Player => players.LocalPlayer!;

    /// The value of a currency. Null if no bar shows it, as for the score of the raids arena.
    public CurrencyBarValueSource? For(TopPanelCurrency currency)
        => services.Get<ICurrencyBarValueSource[]>().Select(source => source.For(currency))
            .FirstOrDefault(amount => amount is not null) ?? DefaultSource(currency);

    /// <summary>
    /// Arms are tried from top to bottom, so a currency named explicitly doesn't reach the pattern
    /// arms at the end. Only the chosen arm resolves its services. Some do so while the source is
    /// created, as for HeroSoul, others inside a delegate at each reading, as for RuzOriScore.
    /// </summary>
    CurrencyBarValueSource? DefaultSource(TopPanelCurrency currency) => currency switch
    {
        Gold => new(() => Player.gold, () => "gold", WithAnimation(on => Player.onPlayerGoldChanged += on, on => Player.onPlayerGoldChanged -= on)),
        Diamond => new(() => Player.diamonds, () => "diamond",
            WithAnimation(on => Player.onPlayerDiamondsChanged += on, on => Player.onPlayerDiamondsChanged -= on)),
        Power => new(() => PowerCalculationHelper.CalcArmyStrength(Player.AllCharacters, Player.AllDragons), () => "attack",
            WithAnimation(on => Player.onPartyChanged += on, on => Player.onPartyChanged -= on)
            + WithAnimation(on => Player.onPartyMembersChanged += on, on => Player.onPartyMembersChanged -= on)),
        RuzOriScore => new(() => services.Get<IRuzOriStatsService>().Score, () => "trophy",
            (subscriptionSet, onChanged) => subscriptionSet.To<RuzOriScoreChangedSignal>(signals, _ => onChanged(true))),

        FullRefillEnergy => Refills(EnergyType.PVE, "refill-energy"),
        FullRefillRuzOriArenaTickets => Refills(EnergyType.RuzOriArena, "refill-arena"),
        FullRefillGuildEnergy => Refills(EnergyType.Guild, "refill-guild"),
        FullRefillGuildWeeklyRaidEnergy => Refills(EnergyType.GuildWeeklyRaid, "refill-raid"),
        FullRefillTowersArenaTickets => Refills(EnergyType.TowersArena, "refill-tower"),

        ArmySizeCap => Army(isFullTooMuch: true),
        ArmySizeCapHeroesScreen => Army(isFullTooMuch: false),
        UnequippedArtifactCount => Artifacts(services.Get<IPlayerArtifactsManager>()),
        VazovidiMapScrolls => Daily(Kind.VazovidiCurrency, ITEM_ID_VAZOVIDI_MAP_SCROLLS, services.Get<IVazovidiManager>().DailyCapForCurrency),
        VazovidiBossKeys => Daily(Kind.VazovidiCurrency, ITEM_ID_VAZOVIDI_BOSS_KEYS, services.Get<IVazovidiManager>().DailyCapForCurrency),
        SeasonalBossBattleCurrency
            => Daily(Kind.SeasonalBossBattleCurrency, ITEM_ID_SEASONAL_BOSS_CURRENCY, _ => services.Get<GameEconomyDataObject>().SeasonalBattleCurrencyCap),

        DragonShopCurrency => Item(Kind.DragonShopCurrency, ITEM_ID_DRAGON_SHOP_CURRENCY),
        GuildShopCurrency => Item(Kind.GuildShopCurrency, ITEM_ID_GUILD_SHOP_CURRENCY),
        MultiBattleCurrency => Item(Kind.MultiBattleCurrency, ITEM_ID_MULTI_BATTLE_CURRENCY),
        WoodCurrency => Goods(Kind.ConstructionMaterial, WOOD_ITEM_ID),
        IronCurrency => Goods(Kind.ConstructionMaterial, IRON_ITEM_ID),
        RewardsBooster2X => Goods(Kind.RewardsBooster, ITEM_ID_REWARDS_BOOSTER_2X),
        RewardsBooster5X => Goods(Kind.RewardsBooster, ITEM_ID_REWARDS_BOOSTER_5X),

        HeroSoul => Chosen(services.Get<IHeroSoulsTextValueProvider>()),
        SkillScroll => Chosen(services.Get<ISkillScrollsTextValueProvider>()),
        XpTome => Chosen(services.Get<IXpTomesTextValueProvider>()),
        DragonFood => Chosen(services.Get<IDragonFoodTextValueProvider>()),
        DragonSkillCurrency => Chosen(services.Get<IDragonSkillCurrencyTextValueProvider>()),
        DeckCurrency => Chosen(services.Get<ILiveEventValueProvider>()),

        // During a season, an ICurrencyBarValueSource provides the amount. Otherwise it is 0.
        SummonSeasonal => new(() => 0, () => "horn", OnInventory),

        { AsEnergy: { } type } => Recharging(services.Get<IEnergyManagerProvider>().GetEnergyManager(type), currency),
        { AsSummon: { } summon } => Item(Kind.Collectible, summon.ToItemId()),
        _ when currency.CurrencyTypeToPotion() is var (type, potionClass) => Goods(Kind.Potion, PotionClassAndTypeToItemId(type, potionClass)),
        _ when currency.CurrencyTypeToTalentItem() is var (type, category) => Goods(Kind.TalentItem, RoleCategoryAndTypeToItemId(type, category)),
        { AsPillarsCurrency: { } type } => Goods(Kind.PillarsCurrency, PillarsCurrencyTypeToItemId(type)),
        _ => null,
    };

    /// <summary>
    /// Reacts to the inventory event as a whole, not to one item, so a bar may be refreshed
    /// although its own amount is the same. The number is then set without counting.
    /// </summary>
    CurrencyBarValueSource.Watcher OnInventory => WithoutAnimation(on => Player.onPlayerInventoryChanged += on, on => Player.onPlayerInventoryChanged -= on);

    /// <summary>
    /// The item's data is looked up only when the icon is read. The id must have such data then, as
    /// there is no check for null.
    /// </summary>
    CurrencyBarValueSource Item(Kind itemType, int id) => new(() => Player.itemAmount(itemType, id),
        () => DataLoader.GetAnyInventoryItemData(itemType, id)!.iconRef, OnInventory);

    /// The amount of an item in the top bar. Abbreviated, since several similar items are shown beside each other.
    CurrencyBarValueSource Goods(Kind itemType, int id) => Item(itemType, id) with { Format = shown => shown.ToGameString(From1K) };

    /// <summary>
    /// Keeps the amount and watcher of Item but replaces the icon, so the item's own iconRef isn't
    /// read.
    /// </summary>
    CurrencyBarValueSource Refills(EnergyType type, string icon)
        => Item(Kind.EnergyRefill, GameConsts.Energy.EnergyRefillItemId(type)) with { Icon = () => icon };

    /// <summary>
    /// Needs both watchers: the inventory event reports a new amount of the same item, and
    /// OnValueChanged reports a change in the provider. The latter passes its own flag on, so the
    /// provider decides whether the number counts.
    /// </summary>
    CurrencyBarValueSource Chosen(ISelectedItemAmountProvider choice) => new(() => choice.Amount, () => choice.Icon,
        OnInventory + ((subscriptionSet, onChanged) => subscriptionSet.To(() => choice.OnValueChanged += onChanged, () => choice.OnValueChanged -= onChanged)));

    /// <summary>
    /// Shows the amount against its daily cap, so 3 with a cap of 10 reads 3/10. The cap is asked
    /// for at each formatting. The state stays Under even at the cap, and the timer counts down to
    /// the daily refresh.
    /// </summary>
    CurrencyBarValueSource Daily(Kind itemType, int id, Func<int, int> cap) => Item(itemType, id) with
    {
        Format = shown => $"{shown.ToGameString()}/{cap(id).ToGameString()}",
        State = () => AmountState.Under,
        TimerSeconds = () => services.Get<IPlayerDailyDataManager>().secondsToRefresh,
    };

    CurrencyBarValueSource Army(bool isFullTooMuch)
    {
        var army = services.Get<IArmyCapSizeManager>();
        // The text contains both the count and the cap, so a change in either must refresh it.
        var watch = WithoutAnimation(on => army.onArmyCapChanged += on, on => army.onArmyCapChanged -= on)
            + WithoutAnimation(on => Player.onPlayerCharactersAmountChanged += on, on => Player.onPlayerCharactersAmountChanged -= on);
        return WithCap(new(() => Player.AllCharacters.Count, () => "army", watch), () => army.CurrentArmyCap, isFullTooMuch);
    }

    static CurrencyBarValueSource Artifacts(IPlayerArtifactsManager artifacts) => WithCap(
        new(() => artifacts.UnequippedArtifactsCount, () => "chestplate", (subscriptionSet, onChanged) =>
        {
            // Drops the event's int and reports a change without animation. A named function lets
            // the removal match the delegate that was added.
            void OnCountChanged(int before) => onChanged(false);
            subscriptionSet.To(() => artifacts.OnUnequippedArtifactsCountChanged += OnCountChanged,
                () => artifacts.OnUnequippedArtifactsCountChanged -= OnCountChanged);
        }),
        () => artifacts.MaxUnequippedArtifactsCount, isFullTooMuch: true);

    static CurrencyBarValueSource WithCap(CurrencyBarValueSource source, Func<int> cap, bool isFullTooMuch)
    {
        // With a cap of 50, a count of 50 is already over if isFullTooMuch is set; otherwise only
        // 51 is. The cap is read at each call, so a raised cap takes effect without a new source.
        bool IsOver(long count) => isFullTooMuch ? count >= cap() : count > cap();
        // Format judges the number it is given, which may lag behind, while State reads the real
        // count.
        return source with
        {
            Format = shown => IsOver(shown) ? $"<color={OverCapColor}>{shown}</color>/{cap()}" : $"{shown}/{cap()}",
            State = () => IsOver(source.Value()) ? AmountState.Over : AmountState.Under,
        };
    }

    static CurrencyBarValueSource Recharging(IPlayerEnergyManager energy, TopPanelCurrency currency) => new(
        () => energy.EnergyRemaining,
        () => currency.AsBattleCurrency is { } price ? BattleCurrencySpriteIcons.GetBattleCurrencySprite(price)! : "dummy",
        WithAnimation(on => energy.onEnergyChanged += on, on => energy.onEnergyChanged -= on))
    {
        // With a cap of 5, 4 is written as 4/5, but 7 as just 7. The choice depends on the real
        // energy, not on the shown number.
        Format = shown => energy.EnergyRemaining > energy.EnergyCap ? shown.ToGameString() : $"{shown.ToGameString()}/{energy.EnergyCap.ToGameString()}",
        State = () => AmountState.AtCap + Math.Sign(energy.EnergyRemaining - energy.EnergyCap),
        TimerSeconds = () => energy.CurrentSecondsToNextGain,
    };

    /// <summary>
    /// Events can't be passed as values, so callers hand over one lambda that adds a handler and
    /// one that removes it.
    /// </summary>
    static CurrencyBarValueSource.Watcher WithAnimation(Action<Action> add, Action<Action> remove) => On(add, remove, shouldAnimate: true);
    static CurrencyBarValueSource.Watcher WithoutAnimation(Action<Action> add, Action<Action> remove) => On(add, remove, shouldAnimate: false);

    /// <summary>
    /// Adapts an event without arguments to a watcher by supplying the fixed animation flag.
    /// Nothing is subscribed until the watcher is called with a subscription set.
    /// </summary>
    static CurrencyBarValueSource.Watcher On(Action<Action> add, Action<Action> remove, bool shouldAnimate) => (subscriptionSet, onChanged) =>
    {
        void OnCountChanged() => onChanged(shouldAnimate);
        // Both lambdas must use the same function, or the removal would leave the handler attached
        // to the event.
        subscriptionSet.To(() => add(OnCountChanged), () => remove(OnCountChanged));
    };
}
