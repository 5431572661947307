/*
 * Finds the summon currency that an item pays for, or null for other items, including id 0.
 */
namespace Game.Summons;

public static class SummonCurrencyHelper
{
    public static SummonCurrency? ConvertToSummonCurrency(int itemId) => SummonCurrencyInfo.OfItem(itemId)?.Currency;
}
