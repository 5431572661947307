namespace Game.Summons;

public static class SummonCurrencyHelper
{
    static readonly Dictionary<int, SummonCurrency> byItemId =
        Enum.GetValues<SummonCurrency>().Where(currency => currency.ToItemId() != 0).ToDictionary(currency => currency.ToItemId());

    public static SummonCurrency? ConvertToSummonCurrency(int itemId) => byItemId.TryGetValue(itemId, out var currency) ? currency : null;
}
