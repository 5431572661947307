using Infrastructure.Enums;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Game.Summons;

public static class SummonCurrencyExtensions
{
    /// The id of the item that pays for the summon. 0 for the seasonal currency, whose item depends on the season.
    public static int ToItemId(this SummonCurrency currency) => currency switch
    {
        SummonCurrency.COMMON => ITEM_ID_COMMON_SUMMON_CURRENCY,
        SummonCurrency.UNCOMMON => ITEM_ID_UNCOMMON_SUMMON_CURRENCY,
        SummonCurrency.HALLOWEEN => ITEM_ID_HALLOWEEN_SUMMON_CURRENCY,
        SummonCurrency.CHRISTMAS => ITEM_ID_CHRISTMAS_SUMMON_CURRENCY,
        SummonCurrency.PREMIUM => ITEM_ID_PREMIUM_SUMMON_CURRENCY,
        SummonCurrency.VALOR => ITEM_ID_VALOR_SUMMON_CURRENCY,
        SummonCurrency.DRAGON_COMMON => ITEM_ID_DRAGON_COMMON_SUMMON_CURRENCY,
        SummonCurrency.DRAGON_FEATURED => ITEM_ID_DRAGON_FEATURED_SUMMON_CURRENCY,
        SummonCurrency.DRAGON_HALLOWEEN => ITEM_ID_DRAGON_HALLOWEEN_SUMMON_CURRENCY,
        SummonCurrency.DRAGON_CHRISTMAS => ITEM_ID_DRAGON_CHRISTMAS_SUMMON_CURRENCY,
        SummonCurrency.DRAGON_ICE => ITEM_ID_DRAGON_ICE_SUMMON_CURRENCY,
        SummonCurrency.DRAGON_EASTER => ITEM_ID_DRAGON_EASTER_SUMMON_CURRENCY,
        SummonCurrency.DRAGON_MAY => ITEM_ID_DRAGON_MAY_SUMMON_CURRENCY,
        SummonCurrency.DRAGON_SOLAR_TOWER => ITEM_ID_DRAGON_SOLAR_TOWER_SUMMON_CURRENCY,
        SummonCurrency.DRAGON_OASIS => ITEM_ID_DRAGON_OASIS_SUMMON_CURRENCY,
        SummonCurrency.DRAGON_TAINTED_FALL => ITEM_ID_DRAGON_TAINTED_FALL_SUMMON_CURRENCY,
        SummonCurrency.HERO_POOL => ITEM_ID_HERO_POOL_SUMMON_CURRENCY,
        SummonCurrency.DRAGON_CHRISTMAS_2026 => ITEM_ID_DRAGON_CHRISTMAS_2026_SUMMON_CURRENCY,
        _ => 0,
    };

    public static bool IsDragonSummonCurrency(this SummonCurrency currency) =>
        currency is SummonCurrency.DRAGON_COMMON or SummonCurrency.DRAGON_FEATURED || currency.IsExclusivelySeasonalDragonSummonCurrency();

    /// True for dragon currencies that can only be used during their season.
    public static bool IsExclusivelySeasonalDragonSummonCurrency(this SummonCurrency currency) =>
        currency is >= SummonCurrency.DRAGON_HALLOWEEN and <= SummonCurrency.DRAGON_TAINTED_FALL or SummonCurrency.DRAGON_CHRISTMAS_2026;

    /// True if summons with this currency count for missions and events.
    public static bool CountsTowardSummonProgress(this SummonCurrency currency) => currency != SummonCurrency.HERO_POOL;

    public static string GetAnalyticsName(this SummonCurrency currency) => currency switch
    {
        SummonCurrency.COMMON => "DailyBrew",
        SummonCurrency.UNCOMMON => "KingsBrew",
        SummonCurrency.HALLOWEEN => "HalloweenBrew",
        SummonCurrency.CHRISTMAS => "ChristmasBrew",
        SummonCurrency.PREMIUM => "SupremeBrew",
        SummonCurrency.SEASONAL => "SeasonalBrew",
        SummonCurrency.VALOR => "ValorBrew",
        SummonCurrency.DRAGON_COMMON => "DragonEgg",
        SummonCurrency.DRAGON_FEATURED => "FeaturedEggs",
        SummonCurrency.DRAGON_HALLOWEEN => "HalloweenEggs",
        SummonCurrency.DRAGON_CHRISTMAS => "ChristmasEggs",
        SummonCurrency.DRAGON_ICE => "IceEggs",
        SummonCurrency.DRAGON_EASTER => "EasterEggs",
        SummonCurrency.DRAGON_MAY => "MothersMayEggs",
        SummonCurrency.DRAGON_SOLAR_TOWER => "SolarTowerEggs",
        SummonCurrency.DRAGON_OASIS => "OasisEggs",
        SummonCurrency.DRAGON_TAINTED_FALL => "TaintedFallEggs",
        SummonCurrency.HERO_POOL => "HeroPoolBrew",
        SummonCurrency.DRAGON_CHRISTMAS_2026 => "Christmas2026Eggs",
        _ => SwitchCaseUtils.UnhandledEnumValue(currency, currency.ToString()),
    };
}
