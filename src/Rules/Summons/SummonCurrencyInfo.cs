using Game.Characters;
using Game.Currencies;
using static Game.Characters.ObjectRarity;
using static Game.Currencies.TopPanelCurrency;
using static Game.Rewards.Items.ConsumableItemSystem;
using static Game.Summons.SummonCurrency;

namespace Game.Summons;

/// The properties of a summon currency.
/// <param name="ItemId">The item that pays for the summon, with the name and the icon. 0 for the seasonal currency, whose item depends on the season.</param>
/// <param name="RewardName">The name in analytics events about rewards.</param>
/// <param name="LoginName">The name in the login data. Null for currencies that are no longer given.</param>
/// <param name="Style">The rarity whose color is used for the name in the rules of live events.</param>
public sealed record SummonCurrencyInfo(
    SummonCurrency Currency, int ItemId, TopPanelCurrency Bar, string AnalyticsName, string RewardName, string? LoginName, ObjectRarity? Style)
{
    /// All currencies with which summons are paid, in the order in which lists of rewards show them. A new one also needs an item in items.json. `./check`
    /// reports what is missing.
    public static readonly IReadOnlyList<SummonCurrencyInfo> All =
    [
        new(HERO_POOL, ITEM_ID_HERO_POOL_SUMMON_CURRENCY, SummonHeroPool, "HeroPoolBrew", "HeroPool", "HeroPool", Epic),
        new(PREMIUM, ITEM_ID_PREMIUM_SUMMON_CURRENCY, SummonPremium, "SupremeBrew", "Supreme", "Premium", Legendary),
        new(VALOR, ITEM_ID_VALOR_SUMMON_CURRENCY, SummonValor, "ValorBrew", "Valor", "Valor", Epic),
        new(UNCOMMON, ITEM_ID_UNCOMMON_SUMMON_CURRENCY, SummonUncommon, "KingsBrew", "King", "Uncommon", Rare),
        new(COMMON, ITEM_ID_COMMON_SUMMON_CURRENCY, SummonCommon, "DailyBrew", "Daily", "Common", Uncommon),
        new(HALLOWEEN, ITEM_ID_HALLOWEEN_SUMMON_CURRENCY, SummonHalloween, "HalloweenBrew", "Halloween", null, Epic),
        new(CHRISTMAS, ITEM_ID_CHRISTMAS_SUMMON_CURRENCY, SummonChristmas, "ChristmasBrew", "Christmas", null, Epic),
        new(SEASONAL, 0, SummonSeasonal, "SeasonalBrew", "Seasonal", null, null),

        SeasonalEgg(DRAGON_ICE, ITEM_ID_DRAGON_ICE_SUMMON_CURRENCY, SummonDragonIce, "Ice"),
        SeasonalEgg(DRAGON_EASTER, ITEM_ID_DRAGON_EASTER_SUMMON_CURRENCY, SummonDragonEaster, "Easter"),
        SeasonalEgg(DRAGON_MAY, ITEM_ID_DRAGON_MAY_SUMMON_CURRENCY, SummonDragonMothersMay, "MothersMay"),
        SeasonalEgg(DRAGON_SOLAR_TOWER, ITEM_ID_DRAGON_SOLAR_TOWER_SUMMON_CURRENCY, SummonDragonSolarTower, "SolarTower"),
        SeasonalEgg(DRAGON_OASIS, ITEM_ID_DRAGON_OASIS_SUMMON_CURRENCY, SummonDragonOasis, "Oasis"),
        SeasonalEgg(DRAGON_TAINTED_FALL, ITEM_ID_DRAGON_TAINTED_FALL_SUMMON_CURRENCY, SummonDragonTaintedFall, "TaintedFall"),
        SeasonalEgg(DRAGON_CHRISTMAS_2026, ITEM_ID_DRAGON_CHRISTMAS_2026_SUMMON_CURRENCY, SummonDragonChristmas2026, "Christmas2026"),
        SeasonalEgg(DRAGON_CHRISTMAS, ITEM_ID_DRAGON_CHRISTMAS_SUMMON_CURRENCY, SummonDragonChristmas, "Christmas"),
        SeasonalEgg(DRAGON_HALLOWEEN, ITEM_ID_DRAGON_HALLOWEEN_SUMMON_CURRENCY, SummonDragonHalloween, "Halloween"),
        new(DRAGON_FEATURED, ITEM_ID_DRAGON_FEATURED_SUMMON_CURRENCY, SummonDragonFeatured, "FeaturedEggs", "DragonEggPremium", "DragonFeatured", Epic)
            { IsDragon = true },
        new(DRAGON_COMMON, ITEM_ID_DRAGON_COMMON_SUMMON_CURRENCY, SummonDragonCommon, "DragonEgg", "DragonEgg", "DragonCommon", Rare) { IsDragon = true },
    ];

    static readonly ILookup<SummonCurrency, SummonCurrencyInfo> byCurrency = All.ToLookup(one => one.Currency);
    static readonly ILookup<int, SummonCurrencyInfo> byItemId = All.Where(one => one.ItemId != 0).ToLookup(one => one.ItemId);

    public bool IsDragon { get; init; }

    /// True for currencies that can only be used during their season.
    public bool IsSeasonal { get; init; }

    public static SummonCurrencyInfo? Of(SummonCurrency currency) => byCurrency[currency].FirstOrDefault();
    public static SummonCurrencyInfo? OfItem(int itemId) => byItemId[itemId].FirstOrDefault();

    static SummonCurrencyInfo SeasonalEgg(SummonCurrency currency, int itemId, TopPanelCurrency bar, string season) =>
        new(currency, itemId, bar, $"{season}Eggs", $"DragonEgg{season}", $"Dragon{season}", Legendary) { IsDragon = true, IsSeasonal = true };
}
