/*
 * Decides where a tap on a currency bar leads, and whether it leads anywhere. Both public methods
 * resolve the currency to a `Way`, which pairs the router's answer for a request with the action
 * that fires it. The group is considered first, then the single currency. Looking up a way fires
 * nothing, so TopPanel can ask HasRoute while it lays out its bars.
 */
using Game.Battles.Costs;
using Game.Currencies;
using Game.GetMore;
using Game.Rewards.Items;
using Game.Screens.Routing;
using Game.Shop;
using Game.Summons;
using Infrastructure.Signals;
using static Game.Currencies.TopPanelCurrency;

namespace Game.Bars;

sealed class TopPanelClickHandlers(
    MapScreensManager router,
    IProjectContextSignalBus signals,
    IHeroSoulsTextValueProvider souls,
    IXpTomesTextValueProvider tomes,
    ISkillScrollsTextValueProvider scrolls) : ITopPanelClickHandlers
{
    /// <summary>
    /// False both for a currency without a way and for one whose request the router has no route
    /// for.
    /// </summary>
    public bool HasRoute(TopPanelCurrency currency) => RouteTo(currency.Group, currency) is { IsOpen: true };
    public void HandleClick(CurrencyGroup currencyGroup, TopPanelCurrency currency) => RouteTo(currencyGroup, currency)?.Go();

    /// <summary>
    /// A group can widen the request: a potion tapped as part of Potions asks for its class with a
    /// null type, but with None it asks for its own type. A group that isn't listed throws.
    /// </summary>
    Way? RouteTo(CurrencyGroup currencyGroup, TopPanelCurrency currency) => currencyGroup switch
    {
        CurrencyGroup.None => RouteTo(currency),
        CurrencyGroup.Potions => currency.CurrencyTypeToPotion() is { } potion ? GetMore(GetMoreType.Potion, (potion.potionClass, (PotionType?)null)) : null,
        CurrencyGroup.PillarsCurrency => GetMore(GetMoreType.PillarsCurrency),
        CurrencyGroup.TalentItems => currency.CurrencyTypeToTalentItem() is null ? null : RouteTo(currency),
        _ => throw new ArgumentOutOfRangeException(nameof(currencyGroup), currencyGroup, null),
    };

    /// <summary>
    /// The first matching arm wins, so the named currencies come before the property patterns and
    /// conversions. Ranks, classes and rarities are read from the providers at each lookup. The
    /// casts to nullable types give the boxed tuple the same type as in the group case, which
    /// matters to whoever unboxes it.
    /// </summary>
    Way? RouteTo(TopPanelCurrency currency) => currency switch
    {
        Gold => GetMore(GetMoreType.Gold),
        Diamond => Ask(new ShopRequestedSignal(new(ShopSectionLinkType.Diamonds))),
        ArmySizeCap or ArmySizeCapHeroesScreen => Ask(new ArmyCapRequestedSignal(maxedOutState: false)),
        HeroSoul => GetMore(GetMoreType.HeroSoul, souls.GetRank()),
        XpTome => GetMore(GetMoreType.XpTome, tomes.GetCharacterClass()),
        SkillScroll => GetMore(GetMoreType.SkillScroll, scrolls.GetRarity()),
        RewardsBooster2X => GetMore(GetMoreType.RewardBooster, RewardsBoosterType.Booster2X),
        RewardsBooster5X => GetMore(GetMoreType.RewardBooster, RewardsBoosterType.Booster5X),
        DragonShopCurrency => GetMore(GetMoreType.DragonCoins),
        DragonFood => GetMore(GetMoreType.DragonFood),
        DragonSkillCurrency => GetMore(GetMoreType.DragonTooth),
        GuildShopCurrency => GetMore(GetMoreType.GuildCurrency),
        WoodCurrency => GetMore(GetMoreType.Wood),
        IronCurrency => GetMore(GetMoreType.Iron),
        { AsEnergy: { } type } => Ask(new EnergyPopupRequestedSignal(type, EnergyPopupReason.GetEnergy, isInsufficientFunds: false)),
        { AsBattleCurrency: { } daily } => Ask(new DailyResettingCurrencyPopupViewRequestedSignal(daily)),
        { AsSummon: { } summon }
            => GetMore(summon.IsDragonSummonCurrency() ? GetMoreType.DragonEggs : GetMoreType.SummonTokens, summon),
        _ when currency.CurrencyTypeToPotion() is { } potion => GetMore(GetMoreType.Potion, (potion.potionClass, (PotionType?)potion.type)),
        _ when currency.CurrencyTypeToTalentItem() is { } item => GetMore(GetMoreType.TalentItem, (item.category, (TalentItemType?)item.type)),
        _ => null,
    };

    Way GetMore(GetMoreType type, object? metadata = null) => Ask(new GenericGetMoreRequestedSignal(type, isInsufficientFunds: false, metadata));
    /// <summary>
    /// The route is checked immediately, but the signal is only fired when `Go` runs, with the same
    /// request.
    /// </summary>
    Way Ask<TSignal>(TSignal request) => new(router.HasRoute(request), () => signals.TryFire(request));

    sealed record Way(bool IsOpen, Action Go);
}
