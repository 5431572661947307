using Infrastructure.Enums;

namespace Game.Summons;

public static class SummonCurrencyExtensions
{
    /// The id of the item that pays for the summon. 0 for the seasonal currency, whose item depends on the season.
    public static int ToItemId(this SummonCurrency currency) => SummonCurrencyInfo.Of(currency)?.ItemId ?? 0;

    public static bool IsDragonSummonCurrency(this SummonCurrency currency) => SummonCurrencyInfo.Of(currency)?.IsDragon == true;
    public static bool IsExclusivelySeasonalDragonSummonCurrency(this SummonCurrency currency) => SummonCurrencyInfo.Of(currency)?.IsSeasonal == true;

    /// True if summons with this currency count for missions and events.
    public static bool CountsTowardSummonProgress(this SummonCurrency currency) => currency != SummonCurrency.HERO_POOL;

    public static string GetAnalyticsName(this SummonCurrency currency) =>
        SummonCurrencyInfo.Of(currency)?.AnalyticsName ?? SwitchCaseUtils.UnhandledEnumValue(currency, $"{currency}");
}
